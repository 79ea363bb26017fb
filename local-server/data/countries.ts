const EUROPE = [
  ['AT', 'Austria'],
  ['BE', 'Belgium'],
  ['HR', 'Croatia'],
  ['CZ', 'Czechia'],
  ['DK', 'Denmark'],
  ['FI', 'Finland'],
  ['FR', 'France'],
  ['DE', 'Germany'],
  ['GR', 'Greece'],
  ['IE', 'Ireland'],
  ['IT', 'Italy'],
  ['NL', 'Netherlands'],
  ['NO', 'Norway'],
  ['PL', 'Poland'],
  ['PT', 'Portugal'],
  ['ES', 'Spain'],
  ['SE', 'Sweden'],
  ['CH', 'Switzerland'],
  ['TR', 'Türkiye'],
  ['GB', 'United Kingdom'],
] as const;

const ELSEWHERE = [
  ['AR', 'Argentina', 'US'],
  ['AU', 'Australia', 'AP'],
  ['BR', 'Brazil', 'US'],
  ['CA', 'Canada', 'US'],
  ['CL', 'Chile', 'US'],
  ['GH', 'Ghana', 'EU'],
  ['JP', 'Japan', 'AP'],
  ['MX', 'Mexico', 'US'],
  ['NZ', 'New Zealand', 'AP'],
  ['NG', 'Nigeria', 'EU'],
  ['ZA', 'South Africa', 'EU'],
  ['KR', 'South Korea', 'AP'],
  ['US', 'United States', 'US'],
] as const;

/** Each country with the region whose server keeps its players' data. */
export const countries = [
  ...EUROPE.map(([countryCode, countryName]) => ({ countryCode, countryName, region: 'EU' })),
  ...ELSEWHERE.map(([countryCode, countryName, region]) => ({ countryCode, countryName, region })),
].sort((a, b) => a.countryName.localeCompare(b.countryName));
