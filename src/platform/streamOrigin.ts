/** Phones don't need spare origins, because the host app sets its own limit for connections to one server. */
export const reserveStreamOrigin = () => ({ applyTo: (address: string) => address, free() {} });
