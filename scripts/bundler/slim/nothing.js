// Gives whoever imports it an empty object and does nothing else.
module.exports = {};
