/*
 * Turns the differing testimonial records of the shops into the one form the testimonials
 * component takes.
 */
import { Store } from '../../core/shop/store';
import { Testimonial } from '../../ui/testimonials/testimonials.component';

/** The testimonials of the shop's settings, whichever form they have there. */
export function shopVoices(store: Store): Testimonial[] {
  return store.texts('home', { testimonials: [] }).testimonials.map((voice) => {
    const { image } = voice;
    // The field that holds the words tells the forms apart, and quote is tested before text.
    if ('quote' in voice) return { name: voice.name, role: voice.city, text: voice.quote, image };
    if ('text' in voice) return { name: voice.name, role: voice.role ?? voice.date, text: voice.text, image };
    // A missing job or employer becomes an empty array that flat() removes: a job alone gives a
    // list of one.
    return { name: voice.user, role: [voice.job ?? [], voice.employer ?? []].flat(), text: voice.comment, image };
  });
}
