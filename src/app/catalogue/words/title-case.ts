/** A capital at the start of each run of letters and digits, small letters behind it. */
export function titleCase(text: string | undefined): string {
  return String(text ?? '').replace(/[\p{L}\p{M}\p{N}]+/gu, (word) => {
    const [first, ...rest] = word;
    return first.toUpperCase() + rest.join('').toLowerCase();
  });
}

/** The house brand is written in capitals wherever it stands as a word of its own behind another. */
export function brandRule(text: string): string {
  return text.toLowerCase() === 'vexor' ? 'VEXOR' : text.replace(/\s+Vexor/g, ' VEXOR');
}
