import { type Bundle, ClipNode, Node, type Picture, type PictureStore, Sprite } from '../../engine'

export interface RemotePictureOptions {
  /** Cuts the picture to this one's shape. */
  mask?: Picture
  /** The size to fill; that of the default picture when left out. */
  width?: number
  height?: number
}

/** A picture from an address, such as a player's portrait. The default one stands there until it has come. */
export class RemotePicture extends Node {
  private readonly face: Sprite
  private _address = ''
  private bundle?: Bundle

  constructor(
    private readonly store: Pick<PictureStore, 'bundle'>,
    private readonly standard: Picture,
    { mask, width = standard.width, height = standard.height }: RemotePictureOptions = {},
  ) {
    super()
    this.setSize(width, height).setAnchor(0.5)
    const frame = mask ? this.add(new ClipNode(width, height, mask)) : this
    this.face = frame.add(new Sprite())
    this.face.place(width / 2, height / 2)
    this.draw(standard)
  }

  get address(): string {
    return this._address
  }
  /** Without an address, or when nothing comes from it, the default picture stays. */
  set address(address: string) {
    if (address === this._address || this.ended) return
    this._address = address
    this.draw(this.standard)
    this.bundle?.release()
    this.bundle = undefined
    if (address) void this.fetch(address)
  }

  protected override end(): void {
    super.end()
    this.bundle?.release()
    this.bundle = undefined
  }

  private async fetch(address: string): Promise<void> {
    const bundle = this.store.bundle({ picture: address })
    this.bundle = bundle
    await bundle.load()
    // By now another one may be wanted.
    if (bundle === this.bundle && bundle.has('picture')) this.draw(bundle.picture('picture'))
  }

  /** Fills the frame; what is longer is cut off only by a mask. */
  private draw(picture: Picture): void {
    this.face.picture = picture
    const { width, height } = picture
    if (width && height) this.face.setScale(Math.max(this.width / width, this.height / height))
  }
}
