/** The help texts of a session's cards, in the order of the app's `infoModalOrderIndexes`. */
const aboutCards = (metric: string, highBarsText: string) => [
  {
    orderIndex: 2,
    heading: 'Comparison',
    body: `Your ${metric} compared with your target and with professionals in your position.`,
  },
  {
    orderIndex: 3,
    heading: '5-minute breakdown',
    body: `Each bar is five minutes. ${highBarsText} The line is your average.`,
  },
  {
    orderIndex: 4,
    heading: 'On the pitch',
    body: 'The map shows where you did it. Place the pitch over your track in the set-up to make it exact.',
  },
];

const about = (heading: string, body: string, metric: string, highBarsText: string) => [
  { orderIndex: 0, heading, body },
  ...aboutCards(metric, highBarsText),
];

/** The groups of help texts, by their keys. */
export const infoSections: Readonly<
  Record<string, readonly { orderIndex: number; heading: string; body: string }[]>
> = {
  sd_distance: about(
    'Distance',
    'All the ground you covered, from a walk to a sprint. Midfielders cover most, centre backs least.',
    'distance',
    'High bars are times in which you hardly stood still.',
  ),
  sd_topSpeed: about(
    'Top speed',
    'The fastest you ran for at least one second. It grows with short sprints at full effort and long rests.',
    'top speed',
    'High bars are your quickest runs.',
  ),
  sd_powerPlays: about(
    'Power plays',
    'Each run at 5.5 metres a second or more counts as one, however long it was.',
    'number of power plays',
    'High bars are times in which you ran hard again and again.',
  ),
  sd_sprintDistance: about(
    'Sprint distance',
    'The ground you covered in your power plays. It shows how long you can hold your speed.',
    'sprint distance',
    'High bars are long runs at speed.',
  ),
  sc_match: [
    {
      orderIndex: 0,
      heading: 'The arcs',
      body: 'Each arc is one metric. In the green part you reached your target for a match; orange is close to it.',
    },
  ],
  sc_training: [
    {
      orderIndex: 0,
      heading: 'The arcs',
      body: 'Each arc is one metric. Green is the range that suits a training: below it you could do more, above it you need rest.',
    },
  ],
};
