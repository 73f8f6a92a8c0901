import postgres from 'postgres'

const { DATABASE_URL } = process.env
/** Whether there is a database for tests. */
export const hasDatabase = Boolean(DATABASE_URL)
if (!hasDatabase) console.warn('DATABASE_URL names no database: what needs one is not tested.')

/** An empty part of the database for one test. */
export async function openDatabase(): Promise<{ url: string; end(): Promise<void> }> {
  const name = `test_${crypto.randomUUID().replaceAll('-', '')}`
  const sql = postgres(DATABASE_URL!, { max: 1, onnotice: false })
  await sql`create schema ${sql(name)}`
  const url = new URL(DATABASE_URL!)
  url.searchParams.set('search_path', name)
  return {
    url: url.href,
    end: async () => {
      await sql`drop schema ${sql(name)} cascade`
      await sql.end()
    },
  }
}
