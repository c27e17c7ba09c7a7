/** Uses a page as a customer does: by its texts, and only what is visible and not covered by a dialog. */
export class Visitor {
  constructor(private readonly page: HTMLElement) {}

  /** The open dialog, which blocks the rest of the page, or else the page. */
  private get reach(): HTMLElement {
    return Array.from(this.page.querySelectorAll('dialog')).find(({ open }) => open) ?? this.page;
  }

  /** The card of a step, found by its heading. */
  card(name: string): HTMLElement | undefined {
    return this.all('h2').find((heading) => heading.textContent.trim() === name)?.parentElement ?? undefined;
  }

  /** The heading of the current step. */
  get step(): string {
    return this.page.querySelector('[aria-current="step"]')?.textContent.trim() ?? '';
  }

  text(selector: string, within?: Element): string | undefined {
    return this.all(selector, within).at(0)?.textContent.trim();
  }

  can(name: string, within?: Element): boolean {
    return !!this.button(name, within);
  }

  /** Returns false if there is no such button. */
  press(name: string, within?: Element): boolean {
    const button = this.button(name, within);
    button?.click();
    return !!button;
  }

  /** A radio button or checkbox, found by its label. */
  choice(label: string): HTMLInputElement | undefined {
    return this.all('label')
      .filter((one) => one.textContent.includes(label))
      .map((one) => one.querySelector<HTMLInputElement>('[type=radio], [type=checkbox]'))
      .find((input) => !!input);
  }

  choose(label: string): boolean {
    const input = this.choice(label);
    if (input && !input.checked) input.click();
    return !!input;
  }

  /** The label of the checked radio button of a group, by the group's name. */
  chosen(group: string): string | undefined {
    const checked = this.all<HTMLInputElement>(`input[name="${group}"]`).find((input) => input.checked);
    return checked?.closest('label')?.textContent.trim();
  }

  field(label: string): HTMLInputElement | HTMLSelectElement | undefined {
    const named = this.all<HTMLLabelElement>('label[for]').find((one) => one.textContent.trim().startsWith(label));
    return (
      (named && this.page.querySelector<HTMLInputElement | HTMLSelectElement>(`[id="${named.htmlFor}"]`)) ?? undefined
    );
  }

  /** Types the text, or selects the option of that name. */
  fill(label: string, text: string): void {
    const field = this.field(label);
    if (!field) return;
    const option = Array.from((field as HTMLSelectElement).options ?? []).find((one) => one.text.trim() === text);
    field.value = option?.value ?? text;
    for (const type of ['input', 'change', 'blur']) field.dispatchEvent(new Event(type, { bubbles: true }));
  }

  private button(name: string, within?: Element): HTMLElement | undefined {
    return this.all('button', within).find((one) => (one.ariaLabel ?? one.textContent).trim() === name);
  }

  private all<T extends HTMLElement>(selector: string, within: Element = this.reach): T[] {
    return Array.from(within.querySelectorAll<T>(selector)).filter((one) => !one.closest('[hidden]'));
  }
}
