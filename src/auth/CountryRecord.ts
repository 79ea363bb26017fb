/** One entry of the server's country list. */
export interface CountryRecord {
  countryCode: string;
  countryName: string;
  /** Whose server keeps the data of the country's players. */
  region: string;
}
