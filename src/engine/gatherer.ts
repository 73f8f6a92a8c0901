import { around } from './around'
import { pack, type Size, type Spot } from './packing'
import { ImageSource, Rectangle, Texture } from './renderer'

/** Larger pictures stay alone. */
const LARGEST = 512
/** Between pictures; each repeats its outermost dots there, so that nothing of its neighbour shows at its edges. */
const GAP = 2
/** Milliseconds that a picture waits for others. */
const PATIENCE = 200

interface Waiting {
  bitmap: ImageBitmap
  folder: string
  place(page: ImageSource, x: number, y: number): void
  fail(error: unknown): void
}

/**
 * Puts small pictures that arrive together on common pages: the renderer draws what lies on one page in one go. Each
 * folder has pages of its own, since its pictures are given back together.
 */
export class Gatherer {
  private waiting: Waiting[] = []
  private timer?: ReturnType<typeof setTimeout>
  /** Pictures that are on their way. */
  private coming = 0
  private readonly users = new Map<ImageSource, number>()

  /** Makes a picture of what is on its way. */
  async take(arrival: Promise<ImageBitmap>, folder: string): Promise<Texture> {
    let picture: Texture | Promise<Texture>
    this.coming++
    try {
      picture = this.put(await arrival, folder)
    } finally {
      // The others may have waited for this one alone.
      if (--this.coming) this.timer ??= setTimeout(() => this.gather(), PATIENCE)
      else this.gather()
    }
    return picture
  }

  private put(bitmap: ImageBitmap, folder: string): Texture | Promise<Texture> {
    const { width, height } = bitmap
    if (Math.max(width, height) > LARGEST) return new Texture(around(sourceOf(bitmap)))
    return new Promise((resolve, fail) => {
      this.waiting.push({
        bitmap,
        folder,
        fail,
        place: (source, x, y) => {
          this.users.set(source, (this.users.get(source) ?? 0) + 1)
          resolve(new Texture({ source, frame: new Rectangle(x, y, width, height) }))
        },
      })
    })
  }

  /** Gives a picture back; a page goes with its last one. */
  free(picture: Texture): void {
    const { source } = picture
    const left = (this.users.get(source) ?? 1) - 1
    if (left) this.users.set(source, left)
    else this.users.delete(source)
    picture.destroy(!left)
  }

  private gather(): void {
    clearTimeout(this.timer)
    this.timer = undefined
    const { waiting } = this
    this.waiting = []
    for (const folder of new Set(waiting.map((one) => one.folder)))
      this.arrange(waiting.filter((one) => one.folder === folder))
  }

  private arrange(pictures: readonly Waiting[]): void {
    const { pages, spots } = pack(
      pictures.map(({ bitmap }) => bitmap),
      GAP,
    )
    pages.forEach((page, i) => {
      const there = pictures.flatMap((picture, j) => (spots[j]!.page === i ? [{ ...picture, ...spots[j]! }] : []))
      drawPage(page, there).catch((error) => {
        for (const { fail } of there) fail(error)
      })
    })
  }
}

async function drawPage({ width, height }: Size, pictures: readonly (Waiting & Spot)[]): Promise<void> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  for (const { bitmap, x, y } of pictures) {
    const { width: w, height: h } = bitmap
    context.drawImage(bitmap, x, y)
    context.drawImage(bitmap, 0, 0, w, 1, x, y - 1, w, 1)
    context.drawImage(bitmap, 0, h - 1, w, 1, x, y + h, w, 1)
    context.drawImage(bitmap, 0, 0, 1, h, x - 1, y, 1, h)
    context.drawImage(bitmap, w - 1, 0, 1, h, x + w, y, 1, h)
  }
  // WebKit's `transferToImageBitmap` gives colours that aren't multiplied by their alpha: soft lights get hard edges.
  const page = sourceOf(await createImageBitmap(canvas, { premultiplyAlpha: 'premultiply' }))
  for (const { bitmap, place, x, y } of pictures) {
    place(page, x, y)
    bitmap.close()
  }
}

export const sourceOf = (bitmap: ImageBitmap): ImageSource =>
  new ImageSource({ resource: bitmap, alphaMode: 'premultiplied-alpha' })
