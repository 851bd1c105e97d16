// Gets the bundler's configuration from a shared script, given this folder.
module.exports = require('../../scripts/lib/pageMetroConfig.js')(__dirname);
