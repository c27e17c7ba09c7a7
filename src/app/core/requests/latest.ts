/**
 * Drops late replies. A request that a newer one has followed, or that `void()` has cancelled, resolves with nothing,
 * also if it has failed.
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
