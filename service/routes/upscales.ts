import { notFound, OK, Refusal } from '../answers';
import type { App, Call } from '../http';
import { filesOfGeneration, type Generation, generations } from '../world/generations';
import { requiredTickets, upscalePrice } from '../world/prices';
import { requireUser } from '../world/sessions';
import { chooseUpscale, startUpscale } from '../world/upscales';
import type { User } from '../world/users';
import { wallet } from '../world/wallet';

export function register(app: App): void {
  app.post('/upscale/', (call) => {
    const user = requireUser(call);
    const { form, world } = call;
    const generation = finishedPicture(call, user, form.text('picture_id'));
    form.truth('is_ios');
    form.truth('has_ticket');
    form.integer('has_ticket_count');
    if (generation.upscaleStatus !== 'none') {
      throw new Refusal(400, { message: 'This picture is already upscaled' });
    }
    const { model } = generation.order;
    if (!wallet(world).charge(user.id, upscalePrice(world, model), requiredTickets(world, model))) {
      throw new Refusal(400, { message: 'You do not have ticket' });
    }
    startUpscale(world, generation);
    return OK;
  });

  app.put('/upscale/change/', (call) => {
    const user = requireUser(call);
    const generation = finishedPicture(call, user, call.json.text('picture_id'));
    const isTaken = call.json.truth('is_change');
    // A client that has lost the answer may send the same choice again.
    const isRepeated = generation.upscaleStatus === (isTaken ? 'replaced' : 'none');
    if (generation.upscaleStatus !== 'ready' && !isRepeated) {
      throw new Refusal(400, { message: 'There is no upscale to choose' });
    }
    chooseUpscale(call.world, generation, isTaken);
    const [fullSize, compressed] = filesOfGeneration(generation);
    return { s3: call.fileUrl(fullSize), press_s3: call.fileUrl(compressed) };
  });
}

function finishedPicture({ world }: Call, user: User, pictureId: string): Generation {
  const generation = generations(world).get(pictureId);
  if (generation?.userId !== user.id || !generations(world).isReady(generation)) throw notFound();
  return generation;
}
