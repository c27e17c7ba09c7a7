/**
 * Keeps the answers of one place in order: a request that has been followed by a newer one,
 * or voided, resolves with nothing, whatever became of it.
 */
export class Latest {
  private newest = 0;

  async of<T>(request: Promise<T>): Promise<T | undefined> {
    const mine = ++this.newest;
    try {
      const reply = await request;
      return mine === this.newest ? reply : undefined;
    } catch (failure) {
      if (mine === this.newest) throw failure;
      return undefined;
    }
  }

  void(): void {
    this.newest++;
  }
}
