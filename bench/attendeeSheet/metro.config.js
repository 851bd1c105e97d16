// Builds this page's Metro configuration by handing its folder to the shared function.
module.exports = require('../metro.config.js')(__dirname);
