/** As the services gave it; an order passes it on unchanged. Empty until it is known. */
export type Id = number | string;
