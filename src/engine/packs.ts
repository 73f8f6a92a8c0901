/** What stands at the head of a pack, after four bytes with its length. The files follow in this order. */
export interface PackHead {
  files: [path: string, size: number][]
  /** The address of the pack that goes on with the folder; it is opened when a file of it is asked for. */
  next?: string
}

/** Packs that are over stay at hand until there are more of them. */
const KEPT = 12
/** Seconds before each new attempt to fetch what is missing of a pack. */
const PAUSES = [0.5, 2, 5]
/** Seconds without a pack on its way: the next may just be asked for. */
const QUIET = 0.3

const ELSEWHERE = /^(https?:|data:|\/)/
const TYPES: Record<string, string> = { webp: 'image/webp', json: 'application/json', mp3: 'audio/mpeg' }

/**
 * The way to every file below the resource folder. Files travel in packs, one for each folder, and each is given out as
 * soon as its own bytes are there. Where there are no packs, as while developing, every file comes by itself.
 */
export class Packs {
  private readonly opened = new Map<string, Pack>()
  /** Somebody waits for files that are still to be asked for. */
  hurry = false

  constructor(
    private readonly root: string,
    /** Addresses by folder, or by a single file that travels elsewhere. */
    private readonly addresses: Readonly<Record<string, string>> = {},
  ) {}

  async read(path: string): Promise<Blob> {
    // What is seen or heard first also travels with others.
    for (const pack of this.opened.values())
      if (pack.files.has(path)) {
        pack.goOn()
        return pack.files.get(path)!.promise
      }
    for (let address = this.addressOf(path); address; ) {
      const pack = this.open(address)
      const { next } = await pack.head.promise
      const file = pack.files.get(path)
      if (file) return file.promise
      address = next
    }
    const response = await fetch(ELSEWHERE.test(path) ? path : this.root + path)
    if (!response.ok) throw new Error(`the server answers ${response.status}`)
    return response.blob()
  }

  /** Fetches the packs of folders before they are asked for, one after the other. */
  async ahead(folders: readonly string[]): Promise<void> {
    for (const folder of folders) {
      const address = this.addressOf(folder)
      if (address) await this.open(address).whole.catch(() => {})
    }
  }

  /** Leaves the line to what is asked for from now on: packs on their way wait until somebody wants something of them. */
  giveWay(): void {
    this.hurry = true
    for (const pack of this.opened.values()) if (!pack.over) pack.wait()
  }

  /** Lets all packs go on. */
  goOn(): void {
    this.hurry = false
    for (const pack of this.opened.values()) pack.goOn()
  }

  /** Settles when no pack is on its way. */
  async quiet(): Promise<void> {
    do await pause(QUIET)
    while (this.hurry || [...this.opened.values()].some(({ over, waits }) => !over && !waits))
  }

  /** Of the file itself, or of its innermost folder that has one. */
  private addressOf(path: string): string | undefined {
    if (ELSEWHERE.test(path)) return undefined
    for (let end = path.length; end > 0; end = path.lastIndexOf('/', end - 1)) {
      const address = this.addresses[path.slice(0, end)]
      if (address) return address
    }
    return undefined
  }

  private open(address: string): Pack {
    const known = this.opened.get(address)
    if (known) {
      known.goOn()
      return known
    }
    const pack = new Pack(address)
    this.opened.set(address, pack)
    // Whoever asks again may find the line whole again.
    pack.whole.catch(() => this.opened.delete(address))
    for (const [old, { over }] of this.opened) if (over && this.opened.size > KEPT) this.opened.delete(old)
    return pack
  }
}

/** A download that fills many files. */
class Pack {
  readonly files = new Map<string, Coming<Blob>>()
  readonly head = new Coming<PackHead>()
  readonly whole: Promise<void>
  /** Nothing more comes. */
  over = false
  /** So many files were given out. */
  private given = 0
  private line = new AbortController()
  /** Settles when it may go on. */
  private waiting?: Coming<void>

  constructor(private readonly address: string) {
    this.whole = this.fetch().finally(() => {
      this.over = true
    })
  }

  get waits(): boolean {
    return this.waiting !== undefined
  }

  /** Lets others come first. */
  wait(): void {
    this.waiting ??= new Coming()
    this.line.abort()
  }

  goOn(): void {
    this.waiting?.resolve()
    this.waiting = undefined
  }

  private async fetch(): Promise<void> {
    for (let attempt = 0; ; attempt++)
      try {
        // The browser may have kept it badly.
        return await this.read(attempt ? 'reload' : 'default')
      } catch (error) {
        if (this.line.signal.aborted) {
          await this.waiting?.promise
          attempt = -1
          continue
        }
        const seconds = PAUSES[attempt]
        if (seconds === undefined) {
          for (const { reject } of [this.head, ...this.files.values()]) reject(error)
          throw error
        }
        await pause(seconds)
      }
  }

  private async read(cache: RequestCache): Promise<void> {
    this.line = new AbortController()
    const response = await fetch(this.address, { cache, signal: this.line.signal })
    if (!response.ok) throw new Error(`the server answers ${response.status}`)
    const take = taker(response.body!.getReader())
    const length = new DataView((await take(4)).buffer).getUint32(0)
    const head: PackHead = JSON.parse(new TextDecoder().decode(await take(length)))
    for (const [path] of head.files) if (!this.files.has(path)) this.files.set(path, new Coming())
    this.head.resolve(head)
    for (const [i, [path, size]] of head.files.entries()) {
      const body = await take(size)
      if (i < this.given) continue
      this.files.get(path)!.resolve(new Blob([body], { type: TYPES[path.slice(path.lastIndexOf('.') + 1)] }))
      this.given++
    }
  }
}

const pause = (seconds: number): Promise<void> => new Promise((done) => setTimeout(done, seconds * 1000))

/** Something that is still to come. Nobody need wait for it. */
class Coming<T> {
  resolve!: (value: T) => void
  reject!: (error: unknown) => void
  readonly promise = new Promise<T>((resolve, reject) => Object.assign(this, { resolve, reject }))

  constructor() {
    this.promise.catch(() => {})
  }
}

/** Reads so many bytes of a stream at a time. */
function taker(reader: ReadableStreamDefaultReader<Uint8Array>) {
  let rest = new Uint8Array()
  return async (count: number): Promise<Uint8Array<ArrayBuffer>> => {
    const all = new Uint8Array(count)
    for (let at = 0; at < count; ) {
      if (!rest.length) {
        const { value, done } = await reader.read()
        if (done) throw new Error('it ends too soon')
        rest = value as Uint8Array<ArrayBuffer>
      }
      const part = rest.subarray(0, count - at)
      all.set(part, at)
      at += part.length
      rest = rest.subarray(part.length)
    }
    return all
  }
}
