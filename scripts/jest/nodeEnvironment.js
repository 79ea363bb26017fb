require('./endAtOnce');

/** For tests that look at the app from outside. */
module.exports = require('jest-environment-node');
