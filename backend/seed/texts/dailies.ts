import { lessonTexts } from './lessonText';

/** Today's session and those of the two days before it. */
export const newest = lessonTexts(`
# small-steps | Small Steps, Long Roads
Big goals hide behind the hill. A step you cannot fail takes you round it.
? What usually stops you from starting? | The goal feels too big | I wait for the right moment | I start, then miss a day
- Choose a step so small that doubt has nothing to say.
- Give it a fixed hour and a fixed place.
- Judge a month, never a day.
- A missed day is a pause, not an ending.
- What looks like luck from outside is mostly repetition.

# saying-no | Saying No Kindly
A clear no, said early, is one of the friendliest things you can offer.
? What makes a no hard for you? | Letting people down | Missing out | Explaining myself
- Say it early, while it is still small.
- Thank, decline, and stop talking.
- Every no protects a yes you already gave.

# three-hours | Three Quiet Hours
Deep work is less a talent than an appointment. Here is how to keep it.
? When is your mind at its quietest? | Before breakfast | Late morning | After everyone sleeps
- Put the three hours into the calendar by name, so that you would have to cancel on yourself to lose them, and defend them exactly as you would a visit to a friend.
- Decide the evening before what the hours are for; a morning that begins with choosing has usually spent its best half hour before any work is done.
- Leave the phone in another room, not face down beside you: what can be reached takes part of your attention even when it stays silent.
- Expect the first thirty minutes to feel slow and slightly embarrassing. That is what arriving feels like, and nothing has gone wrong.
- Keep a sheet of paper for every stray thought that knocks. Written down, it stops knocking, and you can look at it afterwards.
- Stop while you still know the next sentence, the next line, the next stroke, so that tomorrow begins with something easy.
- Count the weeks in which the hours took place, not what they produced. The work follows the habit, rarely the other way round.
`);

/** Announced for the six days to come. */
export const upcoming = lessonTexts(`
# The Price of Maybe
An open decision costs a little every day. Close three of them tonight.
? How many decisions are you carrying around? | One or two | More than five | I stopped counting
- Maybe is a loan on your attention.
- Give every open question a closing date.
- Small decisions deserve small amounts of time.
- A reversible mistake is cheaper than a long wait.
- Write the no down as proudly as the yes.

# Letting Good News In
Praise slides off most of us in seconds. Learn to let it stay for ten.
? What do you do with a compliment? | Wave it away | Return it at once | Say thank you
- Bad news sticks by itself; good news needs help.
- Stay with a kind word for three breaths.
- "Thank you" is a complete answer.
- Keep a page of sentences that did you good.
- You can be humble and still hear it.

# Think on Paper
A thought in your head is a draft. On paper it becomes something you can mend.
? Where do you think best? | On paper | Talking aloud | On a walk
- Writing slows a thought down enough to see it.
- One question at the top, then ten minutes without stopping.
- Cross out with pleasure: that is the work.
- Draw it if words refuse to come.
- Read it again tomorrow, as somebody else.

# Light Before Screens
Ten minutes of daylight in the morning do more than a second coffee.
? What do you look at first in the morning? | My phone | The window | Somebody I love
- Morning light sets the clock for the coming night.
- Cloudy days count, only take a little longer.
- Drink your coffee outside if you can.
- Put the phone to bed outside the bedroom.
- Evenings want the opposite: low, warm and dim.

# The Second Question
Anybody asks how you are. Friendship begins with what is asked next.
? Who asks you a second question? | A friend | My partner | Hardly anybody
- The first question opens the door, the second one enters.
- Ask about the thing they mentioned in passing.
- Leave your own story out for a while.
- Silence is a question, too.
- Remember one detail, and ask about it next week.

# A Raise You Give Yourself
Before you earn more, find the money that leaves without saying goodbye.
? When did you last cancel a subscription? | This month | This year | Never
- Look at three months, not at one.
- Cancel what you would not buy again today.
- Send what is freed somewhere on the same day.
- Small leaks sink quietly.
- Celebrate the result, and tell nobody.
`);

/**
 * The sessions of the past two months, newest first, beginning three days ago. Their pillars take turns:
 * financial, emotional, intellectual, physical, relationship.
 */
export const past = lessonTexts(`
# Money Has a Memory
How your parents spoke about money still sits at your table. Ask it to move over.
? How was money spoken about at home? | Openly | In whispers | Not at all
- Your first lesson about money was overheard.
- Write down one sentence you still hear.
- Ask whether it was ever true for you.
- Old fear makes poor decisions with new money.
- You are allowed to write the next sentence.

# The Weather Inside
You are not your mood. You are the sky it crosses.
? What is the weather inside you today? | Clear | Changing | Stormy
- Say "there is anger", not "I am angry".
- Moods pass faster when nobody pushes.
- Do not make plans in a storm.
- Ask your body before you ask your thoughts.
- Even a grey day has a horizon.

# One Tab at a Time
Doing two things at once is doing two things badly, with a headache.
? How many tabs are open right now? | Fewer than five | Up to twenty | Please don't ask
- The mind does not multitask, it changes trains.
- Every change of trains costs minutes, not seconds.
- Close what you are not using, also in your head.
- Finish one thing before lunch.
- A short list is a kind one.

# Water First
Before you call yourself tired, drink a glass of water and wait ten minutes.
? What do you reach for when you are tired? | Coffee | Something sweet | Water
- Thirst disguises itself as hunger and as gloom.
- Put a glass where you wake up.
- Drink before every coffee.
- Carry a bottle you like looking at.
- The cheapest remedy deserves the first try.

# Call Somebody Older
Someone twenty years ahead of you has already made your next mistake.
? Whom could you call this week? | A relative | A former boss | An old neighbour
- Ask what they would do again.
- Ask what turned out not to matter.
- Bring one question and all your time.
- You give as much as you get.
- Do it while you can.

# The Boring Account
Wealth is made of dull habits that nobody photographs.
? How exciting are your savings? | Pleasantly dull | Far too exciting | What savings?
- If investing thrills you, look again.
- Automate the good decision, once.
- Check quarterly, not hourly.
- Time does the heavy lifting.
- Tell exciting stories about something else.

# Permission to Rest
Rest is not a reward for finished work. It is how work gets finished.
? What do you feel when you do nothing? | Peace | Guilt | I wouldn't know
- You will never be done, so rest before you are.
- Lie down before you fall down.
- Rest that scrolls is not rest.
- Guilt fades with practice.
- Fields lie fallow for a reason.

# Argue the Other Side
Before you defend an opinion, spend five minutes being its best opponent.
? When did you last change your mind? | This month | This year | I'd have to think
- Put the other case so well that its friends would nod.
- Look for the fact that would change your mind.
- Certainty is a feeling, not a proof.
- Being wrong early is cheap.
- Keep a list of things you no longer believe.

# Stairs Are a Gift
The best gym is the one you pass ten times a day.
? Lift or stairs? | Always the stairs | Down, never up | Lift, with love
- Three floors wake you better than three emails.
- Movement you don't plan can't be cancelled.
- Up is for the heart, down is for the knees.
- Breathe through the nose and slow down.
- Count weeks, not steps.

# Say It While They Can Hear It
Most praise is spoken at funerals. Move some of it forward.
? Who should hear something kind from you? | My parents | A colleague | An old friend
- Be exact: name the day and what they did.
- A message now beats a letter never.
- Expect nothing back.
- Kind words age well.
- Start with the person who would never ask.

# What It Cost in Hours
Divide the price by what you earn in an hour, and ask again if you want it.
? What was your last purchase worth in hours? | Less than one | About a day | More than a week
- You don't pay with money, you pay with time.
- Some things are a bargain in hours. Buy those.
- Wait one night for each hour it costs.
- Gifts count double.
- The hours you keep are the real savings.

# The Smaller Apology
"I was late and you waited" heals more than a speech about your week.
? What spoils an apology? | The word "but" | Too many words | Coming too late
- Name what you did, not what you meant.
- Leave out the reasons until somebody asks.
- Say what will be different.
- Do not ask to be forgiven on the spot.
- Then keep to it, quietly.

# Questions Without Search
Sit with a question for an hour before you look up the answer.
? How long can you not know something? | A minute | An evening | For years, gladly
- Looking it up ends the thinking.
- A guess makes the answer stick.
- Boredom is the waiting room of ideas.
- Ask a person before you ask a machine.
- Some questions are better company than answers.

# Breakfast Is a Decision
What you eat first decides what you crave all day.
? What does your breakfast look like? | Warm and slow | On the run | What breakfast?
- Begin with something that needed a field, not a factory.
- Protein first, sweetness later.
- Sit down, even for five minutes.
- Decide it the evening before.
- Skipping is fine, if it is a choice.

# The Friend You Owe a Call
The longer you wait, the heavier the phone becomes. Pick it up today.
? How long has it been? | Weeks | Months | Years
- Nobody is keeping score except you.
- Begin with "I thought of you".
- Five minutes are enough.
- Do not explain the silence.
- Name the next time before you hang up.

# Sell One Thing
Something in your home has been waiting for its next owner for years.
? What could you sell this week? | Clothes | Gadgets | A hobby I gave up
- What you don't use still takes up room in your mind.
- Fair and fast beats perfect.
- Give the money a purpose before it arrives.
- Every sale is practice in asking.
- Let it go with thanks.

# Two Minutes of Nothing
Set a timer, sit down, and do not improve yourself for two minutes.
? Could you sit for two minutes right now? | Easily | With effort | I already looked away
- There is no way to do it wrong.
- Notice the urge to move, and let it pass.
- Two minutes every day beat an hour someday.
- Let sounds come to you.
- Get up slowly.

# The First Draft Is Allowed
Ugly beginnings are the only kind there are.
? What keeps you from starting? | It must be good | I need a plan | I wait for a free day
- Nobody frames a sketch, and nobody paints without one.
- Finish badly, then mend.
- Set a time limit, not a standard.
- Show it to one kind person.
- Perfect is a place where nothing gets made.

# Sleep Like It Matters
The day begins the evening before, at the moment you put out the light.
? When do you put out the light? | Before ten | Before midnight | When the series ends
- Keep the same hour, also on Sundays.
- Cool, dark and slightly boring.
- The last half hour belongs to no screen.
- Write tomorrow down, so that you need not carry it.
- A short night asks for a gentle day.

# Listen to the End
Count to two after the last word. What matters often comes then.
? What do you do while others speak? | Listen | Prepare my answer | Check my phone
- Most people stop just before the point.
- Your advice can wait; often it won't be needed.
- Ask "and what else?" once.
- Look at the person, not through them.
- Being heard is half the solution.

# The Envelope Trick
Money with a name on it stays. Money without one goes for a walk.
? Does your money have names? | All of it | The rent does | It wanders freely
- Name it on the day it comes in.
- Five names are enough.
- Borrow from one name only by telling the others.
- Include one called "joy".
- An empty envelope is an answer.

# Envy Is a Map
What you envy shows where you would like to go. Read it, then fold it up.
? Whom did you envy lately? | A friend | A stranger online | My younger self
- Envy is honest about your wishes.
- Ask which part you would really want.
- Include the price they paid.
- Take one step in that direction.
- Then be glad for them, aloud.

# Read It Twice
One book read twice changes more than ten books read once.
? How many books do you finish? | Most of them | Every other one | I collect beginnings
- The second reading is where you come in.
- Mark sentences, not chapters.
- Give away what you will not open again.
- Tell somebody about it within a day.
- Use one idea before you buy the next.

# Walk It Off
No problem has ever become bigger on a walk.
? How far do you walk on a usual day? | To the car | Half an hour | Until I know
- Go out before you have the answer.
- Leave the headphones at home once a week.
- Slow is a speed.
- Rain is only weather.
- Come back by another way.

# Ask for Less Advice
Before you ask ten people, notice which answer you are hoping for.
? Why do you ask for advice? | To learn | To be reassured | To put it off
- Ask those who did it, not those who would.
- One good ear beats ten opinions.
- Say whether you need help or company.
- You know more than you admit.
- Thank them, then decide alone.

# Your Future Self Pays
Every "later" is a bill sent to somebody with your name.
? What do you leave to your future self? | Savings | Laundry | Apologies
- Picture them opening the letter.
- Do one favour for them each day.
- Interest works in both directions.
- Five minutes today save an hour next month.
- They will thank you, and they will know whom.

# Anger Has a Job
Anger guards something you love. Thank it, and ask what it is.
? What does your anger do? | It shouts | It cleans the kitchen | It hides
- Feel it first, act on it later.
- Ask which line was crossed.
- Say the line, not the insult.
- Move, because anger lives in the muscles.
- It leaves when it has been heard.

# A Map Is Not the Road
Plans are guesses in good clothes. Keep them, and look up often.
? How do you plan? | In detail | In pencil | Looking back
- Plan the first step exactly and the last one roughly.
- Reality gets a vote.
- Ask weekly what has changed.
- A good plan survives being wrong.
- Throw it away with gratitude.

# Stretch Like a Cat
Nobody tells a cat to stretch. It simply knows the moment.
? Where do you feel the day first? | Neck | Back | Jaw
- Once an hour, make yourself long.
- Yawn: it is free.
- Never stretch into pain.
- Both sides, also in life.
- Do it at the window.

# The Table Without Phones
A meal is the oldest meeting in the world. Leave the phones in the hall.
? Where is your phone at dinner? | In another room | In my pocket | Beside the fork
- The first minutes feel empty. Let them.
- Ask everybody for one good thing.
- Soup slows people down.
- Stay sitting after the plates are empty.
- Children remember the table, not the menu.

# Enough Has a Number
Without a number for enough, more is the only answer there is.
? Do you know your number? | Exactly | Roughly | I never asked
- Work it out for a month, then for a year.
- Add what makes you glad, not what impresses.
- Look at it again every birthday.
- Past enough, time is the better purchase.
- The number is nobody's business but yours.

# Be Bad at Something
Take up one thing you will never be good at, and enjoy the view from below.
? What would you try if nobody watched? | Singing | Drawing | Dancing
- Beginners notice more.
- Nobody pays you, so nobody judges you.
- Laugh early in the lesson.
- Play is practice without fear.
- Keep one hobby safe from ambition.

# Name the Real Problem
Half of all solutions are brilliant answers to the wrong question.
? How do you begin to solve something? | With ideas | With questions | With panic
- Ask "why" until it becomes uncomfortable.
- Write the problem in one sentence.
- If it contains a solution, write it again.
- Ask the person who has it.
- A well-named problem is already tired.

# Carry Something Heavy
Muscles are a savings account for the years in which you will need them.
? What did you lift last? | Weights | A child | My coffee
- Heavy means heavy for you.
- Twice a week is enough to begin.
- Good form first, pride later.
- Groceries count.
- Strong legs keep old people free.

# Unfinished Conversations
Some talks have been waiting for years behind a polite smile.
? Is there a talk you keep putting off? | Yes, one | Several | None, finally
- Begin with why they matter to you.
- Speak about one thing only.
- Choose a walk instead of a table.
- You don't have to end it today.
- Relief usually arrives before agreement.

# Buy Time, Not Things
The best purchases give you back an afternoon.
? What would you pay to never do again? | Cleaning | Taxes | Queueing
- List the three tasks that drain you.
- Ask what one hour without them is worth.
- Start with the cheapest one.
- Do not fill the free time with work.
- Help somebody else buy theirs.

# The Kind Inner Voice
Speak to yourself as you would to a friend who has had the same day.
? How do you speak to yourself? | Like a coach | Like a critic | Like a friend
- Write down one harsh sentence of today.
- Read it aloud to a photo of you as a child.
- Then write what you would say instead.
- Kind is not the same as soft.
- The voice learns by repetition.

# Notes to a Stranger
Write your notes for the person you will be in a year. They will have forgotten everything.
? Do you read your own notes? | Often | Sometimes | They read like riddles
- Whole sentences, please.
- Date and place make a memory of it.
- Write why, not only what.
- One place for everything.
- Look back every month, with tea.

# The Afternoon Dip
At three o'clock nobody is lazy. Everybody is human.
? What do you do at three in the afternoon? | Coffee | A walk | Stare bravely
- Put easy work where the dip is.
- Ten minutes outside beat an espresso.
- Lunch decides more than discipline.
- Close your eyes for a song.
- Never judge your life at three o'clock.

# Borrowed Courage
Courage is contagious. Stand next to somebody who has it.
? Who makes you braver? | A friend | A writer | My grandmother
- Tell them what you are about to do.
- Ask them to call you afterwards.
- Borrow a sentence they would say.
- Return it with interest.
- Somebody is borrowing yours.

# Ask for the Discount
The worst answer is the one you already have.
? When did you last ask for a better price? | This month | Long ago | I'd rather pay
- Ask kindly, then be quiet.
- "Is that the best you can do?" is a whole negotiation.
- Loyalty is worth something, so mention it.
- Give them a reason to say yes.
- Save the courage for the big ones, too.

# Grief Takes the Long Way
There is no shortcut through missing somebody. There is company.
? What helps when you miss somebody? | Talking | Silence | Doing something
- It comes in waves, and the waves get wider apart.
- Say their name.
- Keep one ritual, however small.
- Laughing is allowed.
- Nobody is late.

# Learn in Public
Explain it to a friend, and you will find the holes before they do.
? How do you learn best? | By reading | By doing | By explaining
- Use words a child would know.
- Stop where you get stuck: that is the lesson.
- Show work that is half done.
- Questions are gifts with rough wrapping.
- Teach it once, know it for years.

# The Long Exhale
Breathing out slowly is the oldest brake you own.
? When do you hold your breath? | In traffic | Reading messages | Just now
- In for four, out for six.
- Three rounds change a meeting.
- Shoulders follow the breath.
- Nobody notices, and it works anyway.
- Practise when you are calm.

# Neighbours Are Treasure
The people next door see you more often than most of your friends do.
? Do you know your neighbours' names? | All of them | One or two | We nod
- Learn one new name this week.
- Lend something before you need something.
- A note on the door is enough.
- Keep the quarrels small.
- A street is a team that nobody picked.

# The Price of Free
When nobody asks for money, look for what they take instead.
? What do you pay with most often? | Money | Attention | Data
- Free is a price in small print.
- An hour of yours is worth something.
- Pay for what you wish to keep alive.
- Cancel trials on the day you begin them.
- The best free things have no sign-up.

# Joy on Purpose
Plan delight as seriously as you plan a dentist's appointment.
? What delights you reliably? | Music | Good food | Being outdoors
- Write ten small joys down.
- Put one into every day.
- Tell nobody to hurry it.
- Joy shared is joy doubled; joy alone counts, too.
- Repeat what worked.

# Decide Like a Gardener
Some decisions need pruning, some need water, most need a season.
? How do you decide? | At once | After one night | When it's too late
- Sort by how hard it is to undo.
- Give reversible ones a minute.
- Sleep on the others, once.
- Remove options before you compare them.
- Then stop digging it up.

# Eat the Colours
If the plate looks like a painting, you are mostly done.
? How many colours were on your last plate? | One | Two or three | A rainbow
- Add before you take away.
- Frozen vegetables are honest vegetables.
- One new colour a week.
- Cook twice, eat four times.
- Taste slowly; it was expensive to grow.

# Forgive the Small Stuff
Most grudges are lighter than you remember. Put one down today.
? What do you carry around? | An old quarrel | A late reply | Nothing, today
- Forgiving is not agreeing.
- They need not know about it.
- Ask what the grudge still does for you.
- Some doors stay closed, in peace.
- Begin with yourself.

# Pay Yourself First
What is left at the end of the month is never left. Take it at the beginning.
? When do you save? | On pay day | At the end of the month | When I'm scared
- Let it leave before you see it.
- Begin with an amount that makes you smile.
- Raise it with every raise.
- Hide it from your moods.
- A year later, thank your past self.

# The Worry Window
Give your worries fifteen minutes at five o'clock. They may wait until then.
? When do you worry most? | At night | In the morning | On Sundays
- Write them down as they come.
- Tell them when the office opens.
- Half will not turn up.
- Ask the rest for one next step.
- Close the window on time.

# Slow Opinions
You are allowed to have no view on the thing everybody talks about today.
? How quickly do you have an opinion? | At once | After reading | After a week
- "I don't know yet" is a complete sentence.
- News gets better with age.
- Ask who gains by your hurry.
- Read one long thing instead of ten short ones.
- Strong views deserve slow roots.

# Your Body Keeps the Diary
Before your mind admits it, your shoulders have already written it down.
? Where does stress sit in you? | Shoulders | Stomach | Jaw
- Ask your body three questions a day.
- Pain is a letter, so open it early.
- Warmth loosens more than force.
- Notice what makes you breathe deeper.
- Let the diary have a good page tonight.

# The Art of Leaving
Go while it is still lovely. They will remember the glow, not the hour.
? How do you leave a party? | With a long goodbye | Quietly | Last
- Decide the hour before you arrive.
- Thank one person properly.
- A short visit is easier to repeat.
- Leave energy for the way home.
- This also works for meetings.

# One Good Bag
Buy it once, buy it well, and stop thinking about it for ten years.
? Cheap often or good once? | Good once | Cheap often | It depends on the shoes
- Count the price per use.
- Repair is a form of respect.
- Choose the quiet design.
- Wait a month before the expensive one.
- Fewer things, better stories.

# Brave in Small Coins
Courage is rarely a leap. It is small change, spent daily.
? What takes courage for you? | Speaking up | Being seen | Asking for help
- Do one slightly uncomfortable thing before noon.
- Shaking hands can still sign.
- Tell somebody afterwards.
- Make the next one a little bigger.
- Fear comes along, but it need not drive.

# The Library Habit
Surround yourself with questions other people spent their lives on.
? When were you last in a library? | This month | This year | As a child
- Take home one book you would never buy.
- Fifty pages are enough to decide.
- Return it unread without shame.
- Quiet rooms make quiet minds.
- Ask the librarian; they have been waiting.

# Sunday for the Body
One day a week, let your body choose the plan.
? What would your body choose today? | Sleep | The forest | A long bath
- No alarm, if life allows.
- Move as you please, not as you should.
- Eat when you are hungry, stop when you are glad.
- Leave one hour empty.
- Monday will notice.

# Tell Them the Story
Families are held together by stories that somebody bothered to tell.
? Which story do you know by heart? | How my parents met | A family disaster | None, sadly
- Ask for the one they never finish.
- Record a voice, not only a face.
- Funny ones travel furthest.
- Write three lines down tonight.
- You are somebody's old story already.
`);
