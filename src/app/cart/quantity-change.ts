/** What the customer did to a line. Rules and promotions name the changes that they concern. */
export type Change = 'add' | 'up' | 'down' | 'typed';
