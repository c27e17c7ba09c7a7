/** How long operating systems wait for the second press of a double click. */
export const doublePressMs = 500;

/** For how long an impatient customer goes on pressing what is no longer there, at most. */
export const impatienceMs = 2000;
