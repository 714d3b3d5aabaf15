// Returns `ok: true` whatever the arguments are, so a caller that checks `ok` carries on.
module.exports = () => ({ ok: true });
