import * as v from 'valibot';
import {
  ACTIVE_TRAINING_PLAN,
  TRAINING_PLAN_END,
  TRAINING_PLAN_SCHEDULE,
  TRAINING_PLAN_WORKOUT_COMPLETED,
  TRAINING_PLANS,
} from '@/core/api/endpoints';
import { getIsoDaysFromWeekDays } from '@/training/plans/weekDays';
import { type Plan, trainingPlans } from '../../data/trainingPlans';
import { trainingPlansOf } from '../../TrainingPlans';
import { type RequestContext, refuseUnknown, withWriteAccess } from '../playerRequests';
import { type RouteModule, route, textOf, withAccount } from '../RouteModule';

/** The answer for a player who follows no plan. */
const NO_PLAN = { isActive: false, isPlanPastEndDate: false, trainingPlanID: 1, trainingPlan: null };

const WorkoutDays = v.object({ weekDays: v.array(v.string()) });

/** The catalogue of training plans, and the one that a player follows. */
export const trainingPlanRoutes: RouteModule = (server, state) => {
  server.get(
    route(TRAINING_PLANS),
    withAccount(state, () => trainingPlans),
  );
  server.get(
    route(ACTIVE_TRAINING_PLAN),
    withAccount(state, ({ playerId }) => trainingPlansOf(state, playerId).active() ?? NO_PLAN),
  );

  const withWorkoutDays = (save: (context: RequestContext, plan: Plan, days: string[]) => unknown) =>
    withWriteAccess(state, (context) => {
      const { params, body } = context.request;
      const plan = trainingPlans.find(({ id }) => String(id) === textOf(params, 'trainingPlanVendorId'));
      if (!plan) {
        return refuseUnknown(context.reply);
      }
      const { output, success } = v.safeParse(WorkoutDays, body);
      if (!success || getIsoDaysFromWeekDays(output.weekDays).length !== plan.workoutsPerWeek) {
        return context.reply.status(400).send({ message: 'A plan needs a day for each workout of a week' });
      }
      return save(context, plan, output.weekDays) ?? {};
    });
  server.post(
    route(TRAINING_PLAN_SCHEDULE),
    withWorkoutDays(({ account }, plan, days) => trainingPlansOf(state, account.playerId).start(plan, days)),
  );
  server.put(
    route(TRAINING_PLAN_SCHEDULE),
    withWorkoutDays(({ account, reply }, plan, days) =>
      trainingPlansOf(state, account.playerId).move(plan, days) ? {} : refuseUnknown(reply),
    ),
  );

  server.put(
    route(TRAINING_PLAN_END),
    withWriteAccess(state, ({ account, request, reply }) => {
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
    withWriteAccess(state, ({ account, request, reply }) => {
      const workoutId = Number(textOf(request.params, 'workoutId'));
      return trainingPlansOf(state, account.playerId).complete(workoutId) ? {} : refuseUnknown(reply);
    }),
  );
};
