/** Where the fleet serves its drawings: `<pictures>/<what they show>/<seed>.svg`. */
export const pictures = 'http://127.0.0.1:9518/pictures';
