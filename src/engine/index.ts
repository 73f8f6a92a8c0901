export * from './actions'
export { Backdrop } from './backdrop'
export { Button, type ButtonLook, Toggle } from './button'
export { CellFont, CellText } from './cells'
export { ClipNode } from './clip_node'
export { Clock, type Timer } from './clock'
export { Cover } from './cover'
export { cubicBezier, type Ease, ease, elasticOut } from './ease'
export { Edge, Fill, type Margin, type Side } from './edge'
export { Engine, type EngineOptions, STEP } from './engine'
export { drawing, inHand } from './environment'
export { attempt, fault } from './fault'
export type { ParticleFile, SheetFile, SkeletonFile } from './formats'
export { EditBox, type EditBoxOptions, WebView } from './html'
export { Label, loadFont, type TextStyle } from './label'
export { Node, type Running } from './node'
export { type PackHead, Packs } from './packs'
export { Particles } from './particles'
export {
  Bundle,
  type Clip,
  type ClipEntry,
  NO_PICTURE,
  type ParticleData,
  type Picture,
  PictureStore,
  type SkeletonData,
} from './pictures'
export { ProgressBar } from './progress_bar'
export { Scene } from './scene'
export { ScrollArea } from './scroll_area'
export { Shape } from './shape'
export { type PlayOptions, Skeleton } from './skeleton'
export { type PlaySound, SilentSound, type Sound, type SoundHandle } from './sound'
export { Sprite, Stretched } from './sprite'
export { isOpen, keyOf, type Touch, type TouchHandler } from './touch'
export { WindowNode } from './window_node'
