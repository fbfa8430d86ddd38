import { lessonTexts } from './lessonText';

/** Lessons that show one special thing each, named by it. */
export const specialLessons = {
  'field-notes': lessonTexts(`
# hello | A Very Short Hello
Fifteen seconds, two feet and one breath. You have time for this.
? Do you have fifteen seconds? | Always | Right now | Ask me in fifteen
- Short counts.
- Begin before you feel ready.
- Feet on the floor.
- Out longer than in.
- Again tomorrow.

# silent | The Silent File
An experiment about what we hear when nothing is playing.
? What do you hear right now? | Voices | Traffic | Myself
- Silence is never empty.
- Name three sounds.
- The furthest one is the most interesting.
- Your breath is an instrument.
- Stay a little longer than you like.

# missing-tape | The Missing Tape
We recorded it, we loved it, and then we lost it. What loss teaches.
? What did you lose and never miss? | A glove | A job | An opinion
- Keep a copy of what you love.
- Losing is part of having.
- Tell the story instead.
- The second take is looser.
- Forgive whoever mislaid it.

# voted | A Vote Already Cast
You decide more often than you notice. Watch yourself choose.
? What decides more often for you? | My head | My heart | My stomach
- Habits are votes you cast long ago.
- You may vote again.
- Ask what the evening version of you would choose.
- Small ballots win elections.
- Abstaining is a choice, too.

# river | River, Wide
Twenty seconds beside the water. Bring nothing.
? Where do you go to slow down? | To the water | To the woods | To the kitchen
- Rivers don't hurry, and arrive.
- Let your eyes rest on something far away.
- Follow one wave.
- Give the day one direction.
- Leave lighter.

# stairs | Stairs, Upright
A film for people who are just about to take the lift.
? How many floors today? | None yet | Three | I live in a tower
- One floor is a beginning.
- Hand on the rail, eyes up.
- Breathe through the nose.
- Slow counts the same.
- The view is better on foot.

# five-ways | Five Ways Out
There are always more exits than the one you are staring at.
? How do you leave a bad mood? | I walk | I cook | I call somebody | I sleep | I wait
- Change the room.
- Change the company.
- Change the question.
- Change the hour.
- Change your shoes.
`),
  'fresh-starts': lessonTexts(`
# first-vote | First Vote
Somebody has to go first. It might as well be you.
? Do you like to go first? | Yes | Only if I must | After you
- Nobody remembers who hesitated.
- First means free to choose the tone.
- Speak in the first ten minutes.
- Being early forgives being unsure.
- Invite the second person by name.

# no-question | Nothing to Answer
No question, no task. Only a thought to carry around the block.
- You are not behind.
- Not everything needs a reply.
- Let a thought be unfinished.
- Walk slower than your plans.
- Home is a direction.

# just-listen | Just Listen
Put your pen away. This one leaves on its own.
? Do you take notes while listening? | Always | Now and then | Never

# one-thing | One Thing Only
If you keep a single sentence this week, keep this one.
? How many things do you want to change? | One | Five | Everything
- Do less, and do it on purpose.
`),
  'evening-questions': lessonTexts(`
# blank | Blank Canvas
What would you begin if nothing had to come of it?
? What do you see on an empty page? | Room | Pressure | Crumbs
- Emptiness is an invitation.
- Make one mark and look at it.
- Nothing has to come of it.
- White is a colour.
- Sign it.

# long-title | What Happens When You Stop Explaining Yourself to People Who Never Asked
There is a strange quiet on the other side of the last unnecessary explanation, and in that quiet you will find a surprising amount of time, two or three truer friends, and the voice you had before you learned to apologise for it
? Who hears your explanations? | My family | My boss | The mirror
- Notice for whom you are rehearsing.
- "Because I'd like to" is a reason.
- Leave one message unexplained.
- Those who love you fill the gap kindly.
- Spend the saved words on a thank-you.

# evening-3 | What Went Well Today
Three good things, written down, change what tomorrow looks for.
? What went well today? | Something small | Something big | I'm still looking
- Small things count most.
- Say why it went well.
- Name the person who helped.
- Pen and paper, before the lamp.
- Read last week's on a grey day.

# evening-4 | Who Did You Help
Ask it every evening, and your days begin to arrange themselves around the answer.
? Whom did you help today? | A friend | A stranger | Myself
- Holding a door counts.
- Nobody needs to know.
- Helping also means letting others help.
- If it was nobody, there is still a phone.
- Sleep comes easier to the useful.
`),
  loose: lessonTexts(`
# loose-end | Loose End
Some threads needn't be tied. Put them in your pocket and walk on.
? What do you leave unfinished? | Books | Jumpers | Arguments
- Not every story has a last page.
- Choose which threads you keep.
- Tie one knot today.
- Leave one open on purpose.
- Both are a kind of order.
`),
};

/** What new members hear first. Their ids are constants of the application. */
export const unlockLessons = lessonTexts(`
# KeloUnlockLesson0001 | The Decision Before the First Step
You have just begun. Here is what that changes.
? Why did you come? | To begin again | To go further | I'm curious
- Deciding is the first step.
- Ready is a feeling that arrives late.
- Ten minutes a day is a lot in a year.
- A few degrees change where you land.
- Come back tomorrow.

# KeloUnlockLesson0002 | Ready Is a Rumour
Nobody who began was ready. They were only standing up.
? What are you waiting for? | Time | Courage | Nothing any more
- Begin untidily.
- Courage follows the feet.
- Tell one person.
- Expect to be clumsy.
- Clumsy looks good on beginners.

# KeloLimitedLesson001 | A Good Place to Begin
Choose the corner of your life where a little light would do most.
? Where would a little light do most? | Money | Health | People
- One corner only.
- Ask what "better" would look like on a Tuesday.
- Begin with what is nearly done.
- Tidy first, decorate later.
- Tell the room thank you.

# KeloLimitedLesson002 | The Week in One Sentence
If the week could be about one thing, what would you like it to be?
? What is your week about? | Work | Rest | Somebody I love
- Write the sentence on Monday.
- Let it settle arguments.
- Cross out one appointment for its sake.
- Read it on Wednesday.
- Grade the week kindly.

# KeloLimitedLesson003 | Keep the Promise Small
A promise you keep is worth ten you admire.
? How big are your promises? | Tiny | Reasonable | Heroic
- Halve it, then halve it again.
- Same time, same place.
- Never miss twice.
- Let it grow by itself.
- You are becoming somebody who keeps their word.
`);

/** Shared by the many small collections that fill long lists. */
export const momentumLessons = lessonTexts(`
# Push the Door Gently
Most things move once you lean on them for long enough.
? What needs a gentle push? | A project | A habit | A friend
- Lean, don't leap.
- Notice the first inch.
- Rest with your shoulder on it.
- Doors remember kindness.
- Go through before you celebrate.

# The Second Day
The first day has fireworks. The second one has character.
? Which day is the hardest? | The first | The second | Day ten
- Lower the bar on day two.
- Do it before you think about it.
- Nobody claps, so clap.
- Two makes a pattern.
- Sleep, then three.

# Rolling Stones Need Hills
Put your habit where the ground already slopes.
? Where does your day slope? | Mornings | Evenings | It's all uphill
- Tie the new to the old.
- Put the tools in your way.
- Remove one stone.
- Gravity beats willpower.
- Look for the next slope.

# When It Gets Dull
Boredom is the sign that it is working.
? What do you do when it gets dull? | Go on | Change it | Quit
- Exciting is for beginnings.
- Make it playful, not different.
- Count the days on paper.
- Invite company.
- Dull is where the interest gathers.

# One Notch More
Do what you did yesterday, plus a pinch.
? How much is a pinch? | One minute | One page | One more song
- So little that you would laugh.
- Only when it feels easy.
- Back a notch on bad days.
- A year has many notches.
- Look down from time to time.

# Friends of the Habit
Habits, like people, do better in company.
? Who joins you? | A friend | A dog | Nobody yet
- Tell two people.
- Share the streak, not the stress.
- Be somebody's reminder.
- Celebrate on the same day.
- Forgive gaps in both directions.

# After the Gap
You stopped. That happened. The road is still there.
? How long was your last gap? | Days | Weeks | A season
- No catching up.
- Begin with the smallest version.
- Ask what the gap protected.
- The first day back is the bravest.
- Twice makes it a habit again.

# Finish With a Bow
End well, so that you will want to begin again.
? How do you end things? | With a bow | With a sigh | I don't
- Put the tools away.
- Say what you learned.
- Thank the people who helped.
- Leave a note for next time.
- Then go outside.
`);
