const { configure } = require('@testing-library/dom');

// Machines that build something else meanwhile take long for what is otherwise there at once.
configure({ asyncUtilTimeout: 10_000 });
