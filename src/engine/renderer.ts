/** The one door to the renderer: what the engine uses of it, and nothing else. */
import './environment'
import 'pixi.js/graphics'
import 'pixi.js/text'
import 'pixi.js/filters'

export {
  Container,
  Graphics,
  ImageSource,
  Matrix,
  NineSliceSprite,
  Rectangle,
  RenderContainer,
  RenderTexture,
  Sprite as PixiSprite,
  Text as PixiText,
  Texture,
  type TextureOptions,
  WebGLRenderer,
} from 'pixi.js'
