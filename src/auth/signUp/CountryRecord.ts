import * as v from 'valibot';

/** One entry of the server's country list. */
export const CountryRecord = v.object({
  countryCode: v.string(),
  countryName: v.string(),
  /** The region whose server keeps the data of this country's players. */
  region: v.string(),
});
export type CountryRecord = v.InferOutput<typeof CountryRecord>;
