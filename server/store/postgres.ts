import postgres from 'postgres'
import { type Change, decide, endOf, guarded, type Kept, type Store } from './store'

/** Seconds after which a database that says nothing counts as gone. */
const PATIENCE = 15
/** Seconds after which the database takes back what a server has begun that hangs: others wait for its players. */
const UNDONE = 2
/** Seconds until a database that is gone is asked again. */
const PAUSE = 1

/** Seconds between two looks at the database's clock. */
const CLOCK = 60

/** What a database says when two transactions were in each other's way, and one has to be done again. */
const AGAIN = ['40001', '40P01']

interface Row {
  key: Uint8Array
  version: string
  text: string
}

/** Keeps everything in a database, which several servers may share. */
export class PostgresStore implements Store {
  private closed = false
  /** Milliseconds by which the database's clock is ahead of ours. */
  private ahead = 0
  private readonly looking = setInterval(() => void this.readClock().catch(() => {}), CLOCK * 1000).unref()

  private constructor(private readonly sql: postgres.Sql) {}

  static async open(url: string): Promise<PostgresStore> {
    const sql = postgres(url, {
      connect_timeout: PATIENCE,
      query_timeout: PATIENCE,
      onnotice: false,
      connection: { idle_in_transaction_session_timeout: UNDONE * 1000 },
    })
    const store = new PostgresStore(sql)
    try {
      // Keys are bytes, which have the same order everywhere. "was" is the version that a change expects.
      const made = sql`create table if not exists kept (key bytea primary key, version text, was text, text text)`
      // Perhaps another server makes it at the same moment, or only an administrator may.
      const refusal = await made.then(() => undefined).catch((error) => error)
      await sql`select from kept limit 0`.catch((error) => Promise.reject(refusal ?? error))
      await store.readClock()
      return store
    } catch (error) {
      await store.close()
      throw error
    }
  }

  /** Servers whose own clocks differ would pay twice what is due once in a while. */
  now(): number {
    return (Date.now() + this.ahead) / 1000
  }

  private async readClock(): Promise<void> {
    const asked = Date.now()
    const [row] = await this.sql`select extract(epoch from clock_timestamp())::float8 as now`
    this.ahead = row!.now * 1000 - (asked + Date.now()) / 2
  }

  async read(keys: readonly string[]): Promise<(Kept | undefined)[]> {
    const found = await this.find(() => this.sql`select key, version, text from kept where key = any(${keys})`)
    const records = new Map(found.map((kept) => [kept.key, kept]))
    return keys.map((key) => records.get(key))
  }

  list(under: string, { from = under, limit }: { from?: string; limit?: number } = {}): Promise<Kept[]> {
    return this.find(
      () => this.sql`
        select key, version, text from kept where key >= ${from > under ? from : under} and key < ${endOf(under)}
        order by key limit ${limit ?? null}`,
    )
  }

  /** Waits for a database that is gone. */
  private async find(ask: () => PromiseLike<Iterable<postgres.Row>>): Promise<Kept[]> {
    for (;;)
      try {
        const rows = (await ask()) as Iterable<Row>
        return [...rows].map(({ key, version, text }) => ({ key: String(key), version, text }))
      } catch (error) {
        if (this.closed) throw error
        await new Promise((resolve) => setTimeout(resolve, PAUSE * 1000))
      }
  }

  async commit(changes: readonly Change[]): Promise<boolean[]> {
    const guards = guarded(changes)
    for (;;) {
      const rows = await this.sql<Row[]>`select key, version from kept where key = any(${guards})`
      const versions = new Map(rows.map(({ key, version }) => [String(key), version]))
      const { done, puts } = decide(changes, new Map(versions))
      const expected = new Map(guards.map((key) => [key, versions.get(key) ?? '']))
      if (await this.write(new Map(puts.map(({ key, kept }) => [key, kept])), expected)) return done
    }
  }

  /** Answers false, and changes nothing, when others have changed a record since it was read. */
  private async write(puts: Map<string, Kept | undefined>, expected: Map<string, string>): Promise<boolean> {
    const stay = [...puts.values()].filter((kept) => kept !== undefined)
    const go = [...puts.keys()].filter((key) => !puts.get(key))
    try {
      return await this.sql.begin(async (sql) => {
        const { count } = await sql`
          insert into kept (key, version, was, text)
          select * from unnest(
            ${stay.map(({ key }) => key)}::bytea[],
            ${stay.map(({ version }) => version)}::text[],
            ${stay.map(({ key }) => expected.get(key) ?? null)}::text[],
            ${stay.map(({ text }) => text)}::text[]
          ) as put (key, version, was, text) order by key
          on conflict (key) do update set version = excluded.version, was = excluded.was, text = excluded.text
          where excluded.was is null or kept.version = excluded.was`
        if (count < stay.length) {
          await sql.rollback()
          return false
        }
        if (go.length) await sql`delete from kept where key = any(${go})`
        return true
      })
    } catch (error) {
      if (AGAIN.includes((error as postgres.PostgresError).code)) return false
      throw error
    }
  }

  async close(): Promise<void> {
    this.closed = true
    clearInterval(this.looking)
    await this.sql.end({ timeout: PATIENCE })
  }
}
