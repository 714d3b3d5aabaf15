/** In-memory replacement for the phone's secure storage. */
const secrets = new Map();

module.exports = {
  getItemAsync: async (key) => secrets.get(key) ?? null,
  setItemAsync: async (key, value) => void secrets.set(key, value),
  deleteItemAsync: async (key) => void secrets.delete(key),
};
