import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { type AddressInfo, createServer } from 'node:net'

async function freePort(): Promise<number> {
  const server = createServer().listen(0)
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  server.close()
  return port
}

/** WebKit, the engine of iPhones, iPads and Macs, in a small window on the screen that DISPLAY names, drawing by software. */
export class WebKit {
  private session = ''

  private constructor(
    private readonly driver: ChildProcess,
    private readonly port: number,
  ) {}

  static async open(): Promise<WebKit> {
    const port = await freePort()
    const env = { ...process.env, LIBGL_ALWAYS_SOFTWARE: '1' }
    const driver = spawn('WebKitWebDriver', [`--port=${port}`], { env, stdio: 'inherit' })
    await once(driver, 'spawn')
    const webkit = new WebKit(driver, port)
    try {
      await webkit.begin()
      return webkit
    } catch (error) {
      driver.kill()
      throw error
    }
  }

  private async begin(): Promise<void> {
    const ready = () => fetch(`http://127.0.0.1:${this.port}/status`).catch(() => undefined)
    while (!(await ready())) await new Promise((done) => setTimeout(done, 100))
    const { sessionId } = await this.call<{ sessionId: string }>('POST', '', { capabilities: {} })
    this.session = `/${sessionId}`
    await this.call('POST', '/window/rect', { width: 480, height: 310 })
  }

  private async call<T>(method: string, path: string, body?: object): Promise<T> {
    const address = `http://127.0.0.1:${this.port}/session${this.session}${path}`
    const answer = await fetch(address, { method, body: body && JSON.stringify(body) })
    const { value } = await answer.json()
    if (!answer.ok) throw new Error(`${value.error}: ${value.message}`)
    return value
  }

  async goto(url: string): Promise<void> {
    await this.call('POST', '/url', { url })
  }

  /** What an expression is in the page. */
  evaluate<T>(code: string): Promise<T> {
    return this.call('POST', '/execute/sync', { script: `return ${code}`, args: [] })
  }

  async screenshot(): Promise<Buffer> {
    return Buffer.from(await this.call<string>('GET', '/screenshot'), 'base64')
  }

  async close(): Promise<void> {
    await this.call('DELETE', '')
    this.driver.kill()
  }
}
