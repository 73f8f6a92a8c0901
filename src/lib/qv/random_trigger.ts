/** Answers yes with a given probability, each time it is asked. */
export class RandomTrigger {
  constructor(
    public probability = 1,
    private readonly random: () => number = Math.random,
  ) {}

  CanTrigger(): boolean {
    return this.probability >= this.random()
  }
}
