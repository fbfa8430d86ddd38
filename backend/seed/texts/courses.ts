import { lessonTexts } from './lessonText';

/** The mentors' courses, by the area that their lessons' keys begin with. */
export const courseLessons = {
  offers: lessonTexts(`
# Who Is It For
An offer for everybody is a letter without an address.
? Could you describe your best customer? | In detail | Roughly | Anybody who pays
- Think of one person you have helped well.
- Write down what they said before they bought.
- Leave out whom you would rather not serve.
- Use their words, not yours.
- Others will come along, too.

# The Promise in One Line
People buy a before and an after. Say both in one breath.
? How long is your promise? | One line | One page | One hour
- Name the trouble first.
- Then name the morning after.
- Numbers only if they are true.
- Read it aloud, and cut where you breathe.
- If a friend can repeat it, it is done.

# Offers in Plain Words
Clever words make people admire you. Plain ones make them buy.
? What do customers ask most often? | What it costs | What it is | Whether it works
- Replace every word you wouldn't use at dinner.
- Say what happens on the first day.
- List what is included, and what is not.
- One offer a page.
- Confused people say "later".

# A Price Without Apology
Say the number, and then nothing at all.
? What do you do after naming a price? | Explain | Wait | Offer a discount
- Write it big and alone.
- Practise saying it in front of a mirror.
- Silence is thinking, not refusal.
- Justify the value before, never after.
- The right customer breathes out.

# Show the First Step
Nobody buys a staircase. They take the first stair.
? What is your customer's first step? | A call | A form | They have to guess
- One button, one verb.
- Say what happens in the hour after it.
- Ask for less than you want to know.
- Make it easy to stop again.
- Answer the first question within a day.

# When They Say Later
Later is a question in disguise. Find out which one.
? What does "later" usually mean? | Too expensive | Not sure | Really later
- Ask what would have to change.
- Offer a smaller beginning.
- Agree on a date, and keep it.
- Send one useful thing, not five reminders.
- Let go kindly; people remember how it felt.

# qa-1 | Ada Answers: Discounts
"Should I give a discount when they ask?" Take something out instead.
? Do you give discounts? | Never | Only for a reason | Too often
- Lower the price only together with the scope.
- A discount needs a reason you could say aloud.
- Regular customers get more, not cheaper.
- End every special price with a date.
- Your price also speaks to those who paid it.

# qa-2 | Ada Answers: Silence
"They loved the offer, and now nobody answers." Here is what to write.
? What do you do when nobody answers? | Ask again | Worry | Move on
- Wait a week, not an hour.
- Write two lines, without reproach.
- Make it easy to say no.
- Ask three times at most.
- Silence is about their week, not your worth.
`),
  prices: lessonTexts(`
# Your First Price Is a Guess
Guess, say it aloud, and learn from the faces.
? How did you find your price? | I calculated | I copied | I guessed
- Begin where you feel slightly bold.
- Change it for new customers only.
- Ten sales tell more than ten spreadsheets.
- Nobody at all complains? Then it is too low.
- Write down every reaction.

# Three on the Menu
Give people a choice between yeses.
? How many prices do you offer? | One | Three | A whole catalogue
- Small, right, and generous.
- Most people take the middle, so make it your best.
- Each step adds one clear thing.
- Names are better than numbers.
- Drop whatever nobody orders.

# Raising It Kindly
Tell them early, tell them why, and tell them thank you.
? When did you last raise your prices? | This year | Long ago | Never dared
- Give a month's notice.
- Two sentences of reasons are plenty.
- Let the loyal ones keep the old price for a while.
- A few will go; that makes room.
- Put the next date into your calendar.
`),
  energy: lessonTexts(`
# Sleep Goes First
Every plan for more energy begins in bed.
? How did you sleep last night? | Like a stone | In pieces | What is sleep?
- Protect the hour before, and the hours follow.
- Wake up at the same time for two weeks.
- Coffee ends at lunch.
- A nap has an alarm.
- Tired is information, not weakness.

# Small Fuel
Eat so that the afternoon doesn't notice.
? What do you eat when you are busy? | Something real | Something fast | Nothing
- Half the plate grows in the earth.
- Keep nuts where the biscuits were.
- Drink before you snack.
- Eat sitting down, eat looking up.
- Eight days out of ten is excellent.

# The Ten-Minute Walk
Ten minutes after a meal do more than an hour you never find.
? When could you walk today? | After breakfast | After lunch | After dinner
- Shoes beside the door.
- No goal, no music, no hurry.
- Take a colleague instead of a meeting room.
- Bad weather counts double.
- Ten minutes are allowed to become twenty.
`),
  fridays: lessonTexts(`
# The Empty Afternoon
Friday afternoon rarely makes anything. Give it back to yourself.
? What do your Friday afternoons produce? | Real work | Emails | Tiredness
- Look at what you made on the last four.
- Block it before others do.
- Tell the team in one plain sentence.
- Use it for thinking, or for swimming.
- Nobody will ask twice.

# Meetings You Can Cancel
Cancel one meeting this week, and watch what breaks.
? How many of your meetings could be a message? | A few | Half | Nearly all
- No question, no meeting.
- Half the people, half the time.
- Write the result down before you leave.
- Regular meetings need a date of death.
- If nothing broke, cancel it again.

# Leaving at Noon
A short week needs a clear finish, not a faster run.
? What would you do with Friday at noon? | Family | Sport | Sleep
- Decide on Monday what "done" means.
- Put the hardest thing on Wednesday.
- Say goodbye aloud.
- Switch off the messages, not only the screen.
- Come back on Monday with a story.
`),
  teams: lessonTexts(`
# The Well-Rested Team
Rested people make fewer mistakes, and kinder ones.
? Who in your team needs a break? | I know who | All of us | Me
- Leave on time, so that others may.
- Holidays are planned first.
- Nobody answers from a beach.
- Ask "how is your energy?" before "how is the project?".
- Busy is not a compliment.

# Handing Over Well
What only you can do is what nobody was ever shown.
? What do you find hard to hand over? | The important | The quick | Everything
- Explain the result, not the way there.
- Let them do it differently.
- Be there for questions, not for checks.
- The second time belongs to them.
- Praise in public, mend in private.

# The Monday Question
"What would make this week a good one?" Ask it, and write the answers down.
? How does your team's week begin? | With a question | With a list | With a sigh
- One sentence each, no reports.
- Come back to it on Friday.
- Celebrate what happened.
- Move what didn't, without a trial.
- Leave a place for joy in the list.
`),
  drafts: lessonTexts(`
# Write It Badly
You can mend a bad page. You can't mend an empty one.
? What stops your first page? | The first sentence | My standards | My phone
- Twenty minutes, no way back.
- Spelling may sleep.
- Leave gaps, and mark them.
- Stop in the middle of a sentence.
- Tomorrow you will be a kinder reader.

# Think in Versions
Call it version one, and it will forgive you.
? How many versions do you make? | One | Three | I lost count
- Number everything.
- Change one thing at a time.
- Keep the old ones; they calm you.
- Ask for opinions on version two, not on version nine.
- The last version is the one you use.

# When to Stop
Finished is a decision, not a feeling.
? How do you know that it's finished? | I decide | The deadline | I never know
- Set the end before you begin.
- If changes only move things around, stop.
- Somebody needs it more than it needs you.
- Send it, then tidy your desk.
- Begin the next one the same day.
`),
  listening: lessonTexts(`
# Ears Before Answers
People rarely want your solution first. They want your company.
? What do you offer first? | Advice | A question | A story of my own
- Ask whether they want help or a listener.
- Repeat the last three words, softly.
- Keep your own story for later.
- Nod slowly.
- Thank them for telling you.

# Hearing What Is Missing
Listen for the sentence that somebody walks around.
? What do people leave out most? | Feelings | Money | The real reason
- Notice where the voice gets quicker.
- Ask about it once, gently.
- Let them decide whether to answer.
- Bodies are more honest than words.
- Some silences should stay.

# Disagreeing Without a Fight
You can stand beside somebody and point the other way.
? How do you disagree? | Loudly | Politely | Silently
- First say what you share.
- Swap "but" for "and".
- Talk about the matter, never the person.
- Ask what would convince them.
- Stop while you still like each other.
`),
  kitchen: lessonTexts(`
# Salt, Heat, Time
Three things decide most meals, and none of them is a recipe.
? How do you cook? | By recipe | By feeling | By phone
- Taste before you salt, and after.
- A hot pan forgives beginners.
- Let things rest, also the cook.
- Acid wakes up a tired soup.
- Write down what worked.

# One Pan, Five Dinners
Learn one dinner so well that you can change it every day.
? How many dishes do you know by heart? | One | Five | More than ten
- Onion first, always.
- Something green at the end.
- Change the spice, change the country.
- Cook for tomorrow as well.
- Wash the pan while it is warm.

# Cooking for Friends
Nobody remembers the sauce. They remember that you sat down.
? What worries you about guests? | The food | The mess | Nothing at all
- One dish you know, in a big pot.
- Let them bring bread, and let them help.
- Bowls forgive more than plates.
- Light candles, not your temper.
- The dishes can wait until morning.

# The Brave Leftover
Cold rice, half a pepper and an egg: that is dinner, not failure.
? What happens to your leftovers? | Lunch | A long goodbye | A surprise in March
- Put the oldest things in front.
- An egg turns nearly everything into a meal.
- Freeze in portions, with names on them.
- Soup has never refused anybody.
- Waste less, worry less.
`),
  'kind-no': lessonTexts(`
# The First No
Your first no today should be a small one. Say it to a biscuit.
? What do you say yes to, too often? | Work | Family | Cake
- Small ones build the muscle.
- Notice the yes that arrives too quickly.
- "Let me think about it" buys an hour.
- Nobody was hurt? Go on.
- Count them like steps.

# A No With a Door in It
You can refuse the request and keep the person.
? How do you say no? | With a reason | With a joke | With a delay
- Say what you can do instead.
- Name somebody better suited.
- Mean the offer, or leave it out.
- The tone carries more than the words.
- Write to them a week later.

# When They Push
A second question is no reason for a second answer.
? What do you do when people insist? | Repeat it | Give in | Leave the room
- Say the same sentence again, a little slower.
- Do not add new reasons.
- You may end a conversation.
- Their disappointment belongs to them.
- Walk around the block afterwards.

# Saying No to Yourself
The hardest person to refuse has your face.
? What should you refuse yourself? | One more episode | One more task | One more worry
- Decide in the morning for the evening.
- Make the wrong thing far away.
- Promise yourself something better at once.
- Slip, smile, go on.
- A kept promise is the best friend of sleep.
`),
  hires: lessonTexts(`
# Before You Hire
Write down what you want to stop doing. That is the job.
? What would you hand over first? | Numbers | Customers | Everything loud
- Track two weeks of your own time.
- Hire for the task you avoid, not for company.
- Try the work with a freelancer first.
- Keep six months of pay aside.
- Good help costs less than your exhaustion.

# The Honest Interview
Tell them what is hard about the work, and watch whose eyes light up.
? What do you look for in people? | Skill | Curiosity | Kindness
- Let them do one hour of the real thing, and pay for it.
- Ask about a mistake they are fond of.
- Talk to somebody who cleaned up after them.
- Decide within a week.
- A kind refusal is part of your name.

# The First Thirty Days
Nobody forgets how the first month felt.
? How was your first day at work? | Warm | Lonely | There was no desk
- Somebody waits at the door.
- One real task in the first week.
- One question every evening: what was unclear?
- Say what good looks like.
- At day thirty, ask them what is odd here.
`),
  walking: lessonTexts(`
# Take It Outside
Side by side, people say things that a table never hears.
? Where is your best talk of the week? | On a walk | At a table | On a call
- Two people, one question, half an hour.
- Choose a round, so that you must come back.
- Let the slower one lead.
- Notes afterwards, in three lines.
- Umbrellas make good stories.

# Hills and Hard Questions
Save the hard question for the climb, and the answer for the view.
? What do you put off talking about? | Money | The future | Us
- Effort makes people honest.
- Breathe before you answer.
- Stop at the top together.
- Nobody wins on a hill.
- Walk down in silence, if you like.

# A Team on Foot
Once a month, move the whole meeting into the open air.
? Would your team walk? | Gladly | With snacks | In protest
- Change partners at every bench.
- One topic for every mile.
- Leave the slides at home.
- Make a plan for those who can't walk far.
- End where there is soup.
`),
  calm: lessonTexts(`
# The Pause Before
Between what happens and what you do lies one breath. Live there.
? How long is your pause? | A breath | A second | What pause?
- Put a finger on your pulse.
- Let the first answer go by.
- The second one is usually yours.
- A pause looks like strength.
- Practise at red lights.

# Name It Quietly
A feeling with a name sits down. One without a name keeps pacing.
? Which feeling visits you most? | Worry | Impatience | Joy
- Say it inside: "this is fear".
- Be as exact as you can.
- No judge, no speech.
- Ask what it wants to protect.
- A harbour light does not fight the storm, it names the rocks.

# Shoulders Down
Your body can calm your mind faster than your mind can.
? Where are your shoulders now? | Down | At my ears | I just checked
- Breathe out, and let them fall.
- Unclench your hands, then your jaw.
- Make your eyes soft, look at the edges of the room.
- Feel the ground push back.
- Thirty seconds, and nobody saw it.

# Three Slow Sentences
Under pressure, say less, and say it slower.
? What does your voice do under pressure? | It runs | It shakes | It vanishes
- What I see. What I need. What I suggest.
- A full stop is a place to breathe.
- Low and slow carries further.
- Ask one question, then listen.
- You can always say more. You can't say less.

# After the Hard Call
What you do in the five minutes afterwards decides the rest of the day.
? What do you do after a hard call? | Go on working | Tell somebody | Eat chocolate
- Stand up before you write anything.
- Shake your hands out like wet gloves.
- Note the facts, not the drama.
- Ask a friend for two minutes.
- Send the email tomorrow.

# A Calm Habit
Calm is a room you build on quiet days, so that it stands on loud ones.
? When could you practise? | In the morning | At lunch | In the queue
- Two minutes, at a fixed hour.
- Tie it to something you never skip.
- Mark the day, not the quality.
- Come back after every gap.
- One day somebody will ask how you do it.

# qa-1 | Maya Answers: Anger
"I shout, and then I'm sorry." Start ten minutes earlier.
? When does your anger begin? | Hours before | In a second | When I'm hungry
- Anger has a run-up; learn your own.
- Hungry, tired, late: solve those first.
- Leave with a sentence, not with a door.
- Come back when you said you would.
- Repair matters more than never breaking.

# qa-2 | Maya Answers: Stage Nerves
"My hands shake when I speak." Good: they know it matters.
? What helps you before a speech? | Practice | Breathing | Running away
- Learn the first two sentences by heart.
- Say "I'm excited"; the body believes it.
- Find one friendly face.
- Hold something, or rest your hands.
- Nobody sees half of what you feel.
`),
  letters: lessonTexts(`
# Dear Next Year
Write to yourself as you would to somebody you are fond of.
? Have you ever written to yourself? | Yes | Once, as a child | Never
- Tell them what today smells like.
- Ask three questions only they can answer.
- Promise nothing you wouldn't like to keep.
- Seal it. Really.
- Give it to a friend who keeps things.

# The Letter You Don't Send
Some letters are for the writer alone.
? To whom would you write? | Somebody I miss | Somebody who hurt me | My old self
- Write by hand, and badly.
- Say everything once.
- Read it aloud in an empty room.
- Burn it, bury it, or keep it for a season.
- Notice what is quieter.

# Words for Later
Leave a few sentences for the day when somebody needs your voice.
? What would you leave behind? | A recipe | A story | A joke
- Tell them what you were wrong about.
- Include one instruction for happiness.
- Names, dates, places.
- Keep it short enough to be read in tears.
- Put it where it will be found.
`),
  maps: lessonTexts(`
# Where You Have Been
Before you choose a road, draw the one behind you.
? What would your map show? | A straight line | Loops | A coffee stain
- Mark five places where you turned.
- Ask who stood at each corner.
- Detours count as scenery.
- Find the stretch on which you sang.
- It points somewhere.

# The Edge of the Paper
Old maps drew monsters where knowledge ended. So do we.
? What lives at the edge of your map? | Failure | Success | A dance class
- Name the monster.
- Ask somebody who has been there.
- Go one mile past the edge.
- Come back and redraw it.
- Most monsters were clouds.

# New Roads, Same Shoes
You take yourself along. Pack kindly.
? What do you always take along? | Humour | Doubt | Too many socks
- List what you are good at anywhere.
- Leave one old excuse behind.
- Begin with a road that somebody lights for you.
- Rest before you must.
- Send a postcard to who you were.
`),
  start: lessonTexts(`
# Meet Your Own Pace
Three minutes with an expert, and one question that stays.
? What is your natural pace? | Fast | Steady | In bursts
- Fast is not the same as far.
- Watch yourself on a good day.
- Plan for that person.
- Leave a margin.
- Adjust every month.

# The Expert's Beginner Mind
What people with thirty years of practice still do every morning.
? What do you practise daily? | Something small | Nothing yet | Patience
- They repeat the basics, gladly.
- They ask simple questions.
- They know what they don't know.
- They stop before they are tired.
- They teach.

# Borrow a Routine
Take somebody's morning, try it for a week, and keep the part that fits.
? Whose morning would you borrow? | A writer's | An athlete's | A cat's
- Copy first, then change.
- One part at a time.
- Seven days before you judge.
- Keep the hour, swap the content.
- Give yours away, too.
`),
};
