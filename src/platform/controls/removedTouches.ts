/** A phone tells the app of a touch to its end, whatever becomes of the view on which it began. */
export {};
