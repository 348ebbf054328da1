/* A day in each of the forms in which the services write it. They take any of them, and nothing. */

/** YYYY-MM-DD */
export const isoDate = (date = '') =>
  (/^\d{4}/.test(date) ? date.slice(0, 10).split(/[-/]/) : date.split(/[-/]/).reverse()).join('-');

/** DD-MM-YYYY */
export const dashedDate = (date = '') => isoDate(date).split('-').reverse().join('-');

/** DD/MM/YYYY */
export const slashedDate = (date = '') => dashedDate(date).replaceAll('-', '/');
