/**
 * An e-mail address, for every form. Its domain can have several parts with hyphens inside, and ends in two letters or
 * more. The endings of the last alternative are odd, but accounts may be known by such an address.
 */
export const emailPattern = /^[a-z0-9._%+-]+@(([a-z0-9]+(-+[a-z0-9]+)*\.)+[a-z]{2,}|[a-z0-9]+\.[a-z+]+)$/i;
