declare global {
  var nodeNetwork: Record<string, unknown>;
}

for (const [name, value] of Object.entries(globalThis.nodeNetwork))
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });

export {};
