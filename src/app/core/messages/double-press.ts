/** How long operating systems wait for the second press of a double click. */
export const doublePressMs = 500;
