interface Author {
  name: string;
  role: string;
}

interface Activity {
  title: string;
  body: string;
  /** The name of one of the app's coaching pictures, like every picture in this file. */
  picture: string;
}

interface ArticleText {
  title: string;
  category: string;
  tag: string;
  picture?: string;
  description?: string;
  /** True for an article that is shown above the others. */
  isFeatured?: true;
  /** True for an article that the home screen may show. */
  isForHome?: true;
  author: Author;
  /** Markdown, in which `{pictures}` and `{pages}` stand for this server's addresses. */
  body: string;
}

export interface Drill extends ArticleText {
  drillHeading: string;
  duration: string;
  intensity?: string;
  within: string;
  activities: readonly Activity[];
}

export type Article = Drill | ArticleText;

const elin: Author = { name: 'Elin Saarto', role: 'Strength and speed coach' };
const declan: Author = { name: 'Declan Moyne', role: 'Youth team coach' };
const ines: Author = { name: 'Ines Valcourt', role: 'Sports nutritionist' };
const ruben: Author = { name: 'Ruben Adeyo', role: 'Physiotherapist' };

/** The numbers set the order of the tabs. */
export const categories = ['1-Drills', '2-Fitness', '3-Nutrition', '4-Recovery', '5-Mindset'];

/** The newest first. */
export const articles: readonly Article[] = [
  {
    title: 'Win the first five metres',
    category: 'Fitness',
    tag: 'Speed',
    picture: 'Sprinting2',
    description: 'Most sprints in a match are over before you reach full speed. Train the start.',
    isFeatured: true,
    isForHome: true,
    author: elin,
    body: `Count the sprints in a match and you will find that most of them last **less than three seconds**. You rarely get the thirty metres that it takes to reach your top speed. What decides the duel is who moves first, and how hard the first three steps push.

## What a good start looks like

- Your feet are under your hips, not in front of them.
- The first steps are *short and loud*: push the ground back, don't reach for it.
- Your eyes stay down for two steps. Look up on the third.

![A player leaves the line]({pictures}/Sprinting1.webp)

## Ten minutes, twice a week

Do this right after the warm-up, while your legs are fresh.

1. **Falling starts.** Stand tall, lean until you have to step, and go for ten metres. Four times.
2. **Side-on starts.** Stand with your shoulder towards the goal and turn out of it. Three times to each side.
3. **Ball drops.** A team-mate drops a ball five metres away. Reach it before it bounces twice. Four times.

Walk back every time, and wait a full minute between the rounds. If you are out of breath, you are training something else.

> Speed is a skill. You would not practise free kicks when you can hardly stand.

## What your pod will show

Look at *Sprint Distance* over the next month, not at *Top Speed*. More of your runs will count as sprints, long before the fastest one gets faster.`,
  },
  {
    title: 'Rondo with a way out',
    category: 'Drills',
    tag: 'Passing',
    picture: 'SSA3_Pitch_177_3',
    description: 'Five against two, with two small goals that reward the pass nobody expects.',
    isFeatured: true,
    author: declan,
    body: `A rondo teaches a quick first touch, but it can also teach you to pass in circles. Two small goals change that: **the ball has somewhere to go**, and everybody starts to look for it.

Play it at the start of training. It wakes up heads as well as legs.`,
    drillHeading: 'Five against two',
    duration: "15'",
    intensity: 'Medium',
    within: '24 hrs',
    activities: [
      {
        title: 'Set it up',
        body: 'A square of ten by ten metres. A small goal two metres behind two opposite sides.',
        picture: 'SSA3_Pitch_177_1',
      },
      {
        title: 'Keep the ball',
        body: 'Five players outside, two inside. Two touches at most.',
        picture: 'SSA3_Pitch_177_2',
      },
      {
        title: 'Find the way out',
        body: 'After five passes in a row a pass through the middle into a small goal counts as a point.',
        picture: 'SSA3_Pitch_177_3',
      },
      {
        title: 'Change over',
        body: 'Whoever loses the ball goes inside. Play to seven points.',
        picture: 'SSA3_Pitch_177_4',
      },
    ],
  },
  {
    title: 'What to eat on match day',
    category: 'Nutrition',
    tag: 'Match day',
    picture: 'NutritionBreakfast3',
    description: 'Three meals and a snack, counted back from kick-off.',
    isFeatured: true,
    isForHome: true,
    author: ines,
    body: `There is no magic meal. There is only *enough*, *early enough*, and nothing that you have never eaten before.

Count back from kick-off:

### Three to four hours before

Your main meal. Two thirds of the plate is rice, pasta, potatoes or bread. The rest is something light: chicken, eggs, beans. Leave out what takes long to digest:

- cream and cheese
- anything fried
- large salads, for once

![Porridge with fruit]({pictures}/NutritionBreakfast1.webp)

### One hour before

A banana, or a slice of toast with honey. If you are too nervous to eat, **drink it**: a glass of juice mixed with a glass of water does the same.

### Half-time

A few sips and two or three bites of something sweet. You have burned most of what is in your muscles, and most goals are scored in the last twenty minutes.

### Within an hour after

Now your muscles take in more than at any other time of the day. Milk and a sandwich in the changing room beat a perfect dinner at ten.

---

Morning match? Then dinner on the evening before is your main meal, and breakfast is the snack.`,
  },
  {
    title: 'Benchmark Test',
    category: 'Fitness',
    tag: 'Test yourself',
    picture: 'Running4',
    description: 'Half an hour that tells you where you stand, and in two months how far you have come.',
    author: elin,
    body: `A match depends on the opponent, the pitch and the score. This test is always the same, so that **you can compare yourself with yourself**.

Take it every six to eight weeks, on the same pitch, at about the same time of day, and not within two days of a match.

### Before you start

1. Charge your pod and switch it on outdoors. Wait until its light has turned green.
2. Put it into your vest, high between the shoulder blades.
3. Mark a line, and others at 20 and at 40 metres.

### Afterwards

Sync your pod. When you set the session up, choose **Benchmark Test** as its type. You then see your results side by side under *My Benchmarks*.`,
    drillHeading: 'The test',
    duration: "30'",
    intensity: 'High',
    within: '8 weeks',
    activities: [
      {
        title: 'Warm up, 10 minutes',
        body: 'Jog, then loosen hips and ankles. End with three runs that get faster.',
        picture: 'Stretching2',
      },
      {
        title: 'Three sprints over 40 metres',
        body: 'As fast as you can. Two minutes of rest after each.',
        picture: 'Sprinting3',
      },
      {
        title: 'Ten shuttles over 20 metres',
        body: 'There and back counts as one. Start every 30 seconds.',
        picture: 'PitchSessionRunningBased2',
      },
      {
        title: 'Six minutes, as far as you can',
        body: 'Around the pitch at a pace that you can just hold.',
        picture: 'Running6',
      },
      { title: 'Cool down', body: 'Five minutes of walking. You have earned them.', picture: 'Walking2' },
    ],
  },
  {
    title: 'The night before a big match',
    category: 'Mindset',
    tag: 'Sleep',
    picture: 'Sleep3',
    description: 'You lie awake and count the hours. It matters less than you think.',
    isForHome: true,
    author: ruben,
    body: `It is half past eleven, the match is at ten, and you are wide awake. Here is the good news: **one short night hardly slows you down**. Players who slept five hours ran as far and sprinted as fast as the week before. They only *felt* worse.

What does count is the whole week. So put your effort there:

- Go to bed half an hour earlier from Wednesday on.
- Get up at the same time every day, even on your day off.
- No coffee or cola after lunch.

## If you can't sleep

Get up. Sit somewhere with little light and do something dull for a quarter of an hour. Lying there and trying harder teaches your head that bed is a place for worrying.

> Write tomorrow down: when you get up, what you eat, what is in your bag. You don't have to remember what is on paper.

And leave the phone in another room. It will not show you the line-up any earlier.`,
  },
  {
    title: 'Press as a pair',
    category: 'Drills',
    tag: 'Defending',
    picture: 'SSA3_Pitch_221_1',
    description: 'One steers, one steals. A drill for two who want the ball back.',
    author: declan,
    body: `One player who presses alone gets tired. Two who press together get the ball.

The first **steers**: he runs in a curve, so that only one way is left open. The second **steals**: he waits until the pass is on its way, and not a moment longer.`,
    drillHeading: 'Two against three',
    duration: "20'",
    intensity: 'High',
    within: '48 hrs',
    activities: [
      {
        title: 'Set it up',
        body: 'A lane of twelve by twenty metres with a goal line at each end.',
        picture: 'SSA3_Pitch_221_2',
      },
      {
        title: 'Steer',
        body: 'Three build up from their line. The first defender closes the way to the middle.',
        picture: 'SSA3_Pitch_221_4',
      },
      {
        title: 'Steal',
        body: 'The second defender goes when the ball leaves the foot. Whoever wins it attacks at once.',
        picture: 'SSA3_Pitch_221_6',
      },
    ],
  },
  {
    title: 'Heavy legs? Do less, but do something',
    category: 'Recovery',
    tag: 'Day after',
    picture: 'CyclingOutdoor3',
    description: 'Why the sofa is the second best place on the day after a match.',
    isFeatured: true,
    isForHome: true,
    author: ruben,
    body: `Your legs hurt most on the *second* day, not on the first. That is normal: the small tears that make you stronger need time to swell and to heal. You can't speed that up much. You can only stop getting in its way.

### What helps

1. **Twenty easy minutes** on a bike or in a pool. If you can't talk, it is too hard.
2. **Food and sleep.** Dull, and better than anything that you can buy.
3. **Warmth or cold**, whichever feels good. Both do a little.

### What doesn't

- Stretching until it hurts
- A hard run "to get it out of your legs"
- Painkillers before training: they hide the one signal that you need

![An easy ride]({pictures}/CyclingOutdoor5.webp)

### When to see somebody

Soreness is dull and sits on *both* sides. A pain that is sharp, on one side only, or worse after three days is not soreness. Skip training and have it looked at.`,
  },
  {
    title: 'First touch against the wall',
    category: 'Drills',
    tag: 'Alone',
    picture: 'HomeSmart90',
    description: 'A ball, a wall and a quarter of an hour are all that you need.',
    isForHome: true,
    author: declan,
    body: `Nobody has time for this, and everybody who is good has done it. A wall always passes back, never complains, and shows you at once whether your touch was clean.

Change feet after every round. **The weak foot goes first**, while you still care.`,
    drillHeading: 'Wall work',
    duration: "15'",
    within: '24 hrs',
    activities: [
      {
        title: 'Two touches',
        body: 'Five metres from the wall. Stop it with one foot, pass with the other. Fifty passes.',
        picture: 'HomeSmart91',
      },
      {
        title: 'Open up',
        body: 'Let the ball run across you and take it on the far foot. Twenty to each side.',
        picture: 'HomeSmart92',
      },
      {
        title: 'Turn',
        body: 'Look over your shoulder before it arrives, turn with the first touch, and sprint five metres.',
        picture: 'HomeSmart93',
      },
    ],
  },
  {
    title: 'Drink before you are thirsty?',
    category: 'Nutrition',
    tag: 'Hydration',
    picture: 'NutritionWater2',
    description: 'How much you really need, and how to find out with a pair of scales.',
    author: ines,
    body: `In most training sessions, your thirst is a good guide. On hot days, and when you play for more than ninety minutes, it comes too late.

## Find your own number

Weigh yourself before and after a training session, without your shoes and your wet shirt. Every **kilogram** that is missing is a **litre** of sweat. If you lose less than two percent of your weight, you are fine.

One test in summer and one in winter are enough.

## A simple plan

- **Two hours before:** two large glasses of water.
- **During:** a few sips at every break.
- **Afterwards:** one and a half times what you lost, spread over the evening, with something salty to eat.

White edges on a dark shirt mean that you lose a lot of salt. Then a pinch of it in your bottle helps.`,
  },
  {
    title: 'Stronger hamstrings in eight minutes',
    category: 'Fitness',
    tag: 'Injury prevention',
    picture: 'HomeSmart89',
    description: 'The exercise that nobody likes and everybody should do.',
    author: ruben,
    body: `Of all injuries in soccer, a pulled hamstring is the most common. It happens while you sprint, just before the foot lands, when the muscle has to brake your whole leg. So train it to **brake**.

1. Kneel on something soft. A team-mate holds your heels.
2. Keep a straight line from your knees to your head.
3. Lower yourself as slowly as you can. Catch yourself with your hands, and push back up.

Start with **two rounds of three**, once a week. Add one each week until you get to three rounds of eight.

You will be sore after the first time. After the third you won't.`,
  },
  {
    title: 'After a mistake, play the next ball',
    category: 'Mindset',
    tag: 'Focus',
    picture: 'HomeSmart23',
    description: 'What good players do in the five seconds after they lose it.',
    author: declan,
    body: `Watch a good player lose the ball. He does not look at the bench, and he does not throw up his arms. He is already running.

That is not character. It is a **habit**, and you can learn it.

### Three things, always the same

1. **Do** something with your body: pull up a sock, clap once.
2. **Say** one word. "Next" will do.
3. **Look** for your nearest opponent, and go.

Practise it in training, where mistakes are cheap. After two weeks it happens by itself.

Coaches: shout *what to do now*, never what went wrong. He knows what went wrong.`,
  },
  {
    title: 'How to read your heatmap',
    category: 'Fitness',
    tag: 'Your data',
    picture: 'HomeSmart95',
    description: 'Red is not good, and blue is not bad. Three questions to ask.',
    author: elin,
    body: `A heatmap shows where you *were*. Whether that was the right place is for you to say.

### Was I where my position is?

A winger whose map is red in the middle has helped a lot, or has got lost a lot. Think of two moments and you will know which.

### Did it change after half-time?

Switch between the halves. A map that moves back towards your own goal often means tired legs, not tactics.

### How does it compare with a good day?

One map says little. Compare it with the map of a match that you were happy with.

Is the whole map next to the pitch? Open *Edit pitch* and move the pitch into place. More help is on our [support page]({pages}/support).`,
  },
];
