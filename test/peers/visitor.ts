import type { Updates } from '../../src/platform/platform'
import { type Port, portPair } from '../../src/platform/port'
import type { Game } from '../../src/slotgame/game'
import { Guest } from '../guest'
import { Croupier } from './croupier'
import { Lobby } from './lobby'

/** Our application on servers that were built by others. */
export class Visitor extends Guest {
  readonly lobby = new Lobby()
  readonly croupier = new Croupier(this.lobby.member)

  constructor(updates?: Updates) {
    super({}, { updates })
    const servers: Record<string, { accept(line: Port): void }> = {
      'ws://here/lobbyserver': this.lobby,
      'ws://games/slot': this.croupier,
    }
    const socket = async (address: string): Promise<Port> => {
      const [mine, theirs] = portPair()
      servers[address]!.accept(theirs)
      return mine
    }
    Object.assign(this.platform, { socket })
  }

  /** Where the application didn't keep to what the servers expect. */
  get faults(): string[] {
    return [...this.lobby.faults, ...this.croupier.faults]
  }

  /** What the application has asked for with calls of a kind. */
  asked(commandid: number): object[] {
    return this.lobby.heard.flatMap(([id, data]) => (id === commandid ? [data] : []))
  }

  async enter(gameid: string): Promise<Game> {
    const { app } = this
    void app.visits.launch(gameid)
    await this.until(() => app.visits.game && !app.visits.loading)
    return app.visits.game!
  }

  /** Plays on, picking what is to be picked, until something is reached. */
  async play(until: (game: Game) => unknown): Promise<void> {
    await this.until(() => {
      const game = this.app.visits.game!
      const { controller, def, picks } = game
      if (this.faults.length) throw new Error(this.faults.join())
      if (until(game)) return true
      if (def.picks[controller.state]) picks.pick(1)
      else if (controller.state === 'WAIT') controller.touchOther()
      else if (controller.state === 'F_WAIT_START') controller.pressPage()
      return false
    }, 300)
  }
}
