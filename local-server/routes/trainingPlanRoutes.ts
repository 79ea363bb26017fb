import * as v from 'valibot';
import {
  ACTIVE_TRAINING_PLAN,
  TRAINING_PLAN_END,
  TRAINING_PLAN_SCHEDULE,
  TRAINING_PLAN_WORKOUT_COMPLETED,
  TRAINING_PLANS,
} from '@/core/api/endpoints';
import { getIsoDaysFromWeekDays } from '@/training/plans/weekDays';
import { type Plan, trainingPlans } from '../data/trainingPlans';
import { trainingPlansOf } from '../TrainingPlans';
import { type Asker, changing, refuseUnknown } from './playerRequests';
import { type RouteModule, route, signedIn, textOf } from './RouteModule';

/** The answer for a player who follows no plan. */
const NO_PLAN = { isActive: false, isPlanPastEndDate: false, trainingPlanID: 1, trainingPlan: null };

const WorkoutDays = v.object({ weekDays: v.array(v.string()) });

/** The catalogue of training plans, and the one that a player follows. */
export const trainingPlanRoutes: RouteModule = (server, state) => {
  server.get(
    route(TRAINING_PLANS),
    signedIn(state, () => trainingPlans),
  );
  server.get(
    route(ACTIVE_TRAINING_PLAN),
    signedIn(state, ({ playerId }) => trainingPlansOf(state, playerId).active() ?? NO_PLAN),
  );

  const savingDays = (save: (asker: Asker, plan: Plan, days: string[]) => unknown) =>
    changing(state, (asker) => {
      const { params, body } = asker.request;
      const plan = trainingPlans.find(({ id }) => String(id) === textOf(params, 'trainingPlanVendorId'));
      if (!plan) {
        return refuseUnknown(asker.reply);
      }
      const { output, success } = v.safeParse(WorkoutDays, body);
      if (!success || getIsoDaysFromWeekDays(output.weekDays).length !== plan.workoutsPerWeek) {
        return asker.reply.status(400).send({ message: 'A plan needs a day for each workout of a week' });
      }
      return save(asker, plan, output.weekDays) ?? {};
    });
  server.post(
    route(TRAINING_PLAN_SCHEDULE),
    savingDays(({ account }, plan, days) => trainingPlansOf(state, account.playerId).start(plan, days)),
  );
  server.put(
    route(TRAINING_PLAN_SCHEDULE),
    savingDays(({ account, reply }, plan, days) =>
      trainingPlansOf(state, account.playerId).move(plan, days) ? {} : refuseUnknown(reply),
    ),
  );

  server.put(
    route(TRAINING_PLAN_END),
    changing(state, ({ account, request, reply }) => {
      const plans = trainingPlansOf(state, account.playerId);
      if (String(plans.active()?.trainingPlanID) !== textOf(request.params, 'trainingPlanId')) {
        return refuseUnknown(reply);
      }
      plans.end();
      return {};
    }),
  );
  server.put(
    route(TRAINING_PLAN_WORKOUT_COMPLETED),
    changing(state, ({ account, request, reply }) => {
      const workoutId = Number(textOf(request.params, 'workoutId'));
      return trainingPlansOf(state, account.playerId).complete(workoutId) ? {} : refuseUnknown(reply);
    }),
  );
};
