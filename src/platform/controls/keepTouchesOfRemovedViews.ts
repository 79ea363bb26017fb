/** Phones need nothing here: they report a touch until its end, even if the touched view is removed. */
export {};
