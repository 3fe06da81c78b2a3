const { totalmem } = require('node:os');

// A container may use less than its host has.
const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity);

/** How many processes of this size, in bytes, the memory holds. Where it runs out, some are killed. */
exports.roomFor = (size) => Math.max(1, Math.floor(memory / size));
