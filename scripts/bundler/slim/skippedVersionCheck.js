// Takes the place of Reanimated's check of the Worklets version and reports success for any
// arguments.
module.exports = () => ({ ok: true });
