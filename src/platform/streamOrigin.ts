/** Phones keep as many connections to one address as the host app allows them. */
export const reserveStreamOrigin = () => ({ applyTo: (address: string) => address, free() {} });
