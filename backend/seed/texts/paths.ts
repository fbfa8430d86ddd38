import { lessonTexts } from './lessonText';

/** The lessons of the learning paths, by the area that their keys begin with. */
export const pathLessons = {
  money: lessonTexts(`
# Where It Goes
Before you change your money, watch it for a month.
? Do you know where last month's money went? | To the cent | Roughly | It's a mystery
- Write it down on the day, not from memory.
- Three columns are enough: must, like, why.
- Look without blame; you are a researcher.
- The surprise is usually small and daily.
- What you measure gets calmer.

# One Account, One Job
Money behaves better when every account knows what it is for.
? How many jobs does your main account have? | One | Several | All of them
- Bills, living, later: three accounts will do.
- Move the money on pay day, by itself.
- Spend the second one with a light heart.
- Never borrow from later without a date.
- Names on accounts change behaviour.

# The Friday Ten Minutes
A short look every week beats a long fright every year.
? When do you look at your money? | Every week | Once a month | When the card fails
- Same time, same chair, something warm to drink.
- Pay what is due, move what is left.
- Note one thing that went well.
- Ten minutes, then close the lid.
- Do it together if you share a purse.

# Bills Before Plans
Meet what you owe before you fall in love with what you want.
? What do you pay first? | The bills | My savings | Whoever shouts
- List every debt by name and by rate.
- Pay the smallest for courage or the dearest for sense.
- Pay a little more than they ask.
- Call before you are late; people help callers.
- Plans grow faster on cleared ground.

# A Number for Enough
A goal without a number is a wish with good posture.
? Have you written down your number? | Yes | In my head | Not yet
- Take your month, then add a little joy.
- Multiply it by the years you want to buy.
- Divide it until this week's part looks easy.
- Put it where you brush your teeth.
- Change the number when life changes, not when you are tired.
`),
  reset: lessonTexts(`
# Feet on the Floor
Fifteen seconds to arrive where you already are.
? How do you arrive in a day? | Slowly | At a run | After lunch
- Both feet, all ten toes.
- Feel the chair do its work.
- Let your shoulders drop by an inch.
- Nothing needs solving yet.
- Do it again before the next meeting.

# One Long Breath
The shortest exercise we know, and the one you will use most.
? When did you last breathe out fully? | Just now | This morning | I forget
- Out first, then in.
- Twice as long out as in.
- Lips soft, jaw loose.
- One is enough; three are a holiday.
- Nobody will notice but you.
`),
  doors: lessonTexts(`
# The Door You Already Have
Your next customer probably knows your last one.
? Where do your customers come from? | Friends of customers | Search | Pure luck
- Thank your last ten buyers by name.
- Ask who else has the same trouble.
- Make it easy to pass you on.
- A reward is nice, a reason is better.
- Do this before you buy a single advertisement.

# Knock Once a Day
One honest message a day opens more doors than a campaign in spring.
? How often do you reach out? | Daily | Weekly | When it's quiet
- Write to one person, not to a list.
- Mention something only they would know.
- Ask one small question.
- No answer is no verdict.
- Two hundred knocks make a year.

# The Side Entrance
Work with those who already serve the people you wish to meet.
? Who shares your customers? | I know exactly | I have an idea | Good question
- Look for neighbours, not for rivals.
- Bring them something first.
- Put the deal on half a page.
- Try it with one customer.
- Stay generous when it works.

# A Sign People Can Read
If a stranger can't say what you do, your sign is decoration.
? Could a stranger explain your business? | Yes | With a hint | Probably not
- Say what changes for the customer.
- Seven words or fewer.
- Test it on somebody who is in a hurry.
- Leave cleverness for the second line.
- The same words everywhere.

# Leave It Ajar
Most people are not saying no. They are saying not today.
? What do you do after "not now"? | Ask when | Wait | Give up
- Ask for the better moment, and write it down.
- Send something useful in between.
- Stay light; nobody owes you.
- Turn up when you said you would.
- The third visit is where trust sits.

# The Door They Close
Lost customers know things that happy ones are too polite to mention.
? Do you ask why people leave? | Always | Sometimes | I'd rather not know
- Call five who left.
- Listen without repairing anything.
- Thank them and mean it.
- Mend the thing that two of them mention.
- Tell them when it is done.

# Seven Keys on One Ring
Choose the two doors that open most easily, and walk through them all year.
? How many ways of selling do you use? | One or two | Five | All at once, badly
- Count customers, not clicks.
- Keep what works without heroics.
- Drop a door every quarter.
- Write down how each one opens.
- Then teach somebody else to knock.
`),
  evenings: lessonTexts(`
# The Evening You Own
Take one evening back from the week, and let nobody borrow it.
? Which evening could be yours? | Monday | Wednesday | Let me ask around
- Choose the least popular one.
- Tell people, so that you needn't explain later.
- No plans is a plan.
- Begin it with a door that closes.
- Protect it for a month before you judge it.

# Closing the Day
Work ends when you end it, not when it is finished.
? How does your workday end? | With a ritual | Slowly | In bed, with the laptop
- Write tomorrow's first task on paper.
- Say "that was it" aloud.
- Put the tools out of sight.
- Change your shoes, change your head.
- What is urgent knows where to find you.

# Dim the Lights
An evening has a volume. Turn it down an hour before you sleep.
? What is the last light you see? | A lamp | A candle | A screen
- One lamp instead of the ceiling.
- Slow music, or none.
- Wash the day off your face.
- Read something without news in it.
- Let the room get a little cold.

# The Sunday Feeling
The dread of Monday is a message. Read it before you drown it out.
? How does your Sunday evening feel? | Peaceful | Restless | Like homework
- Ask what exactly you don't look forward to.
- Solve one part of it on Friday.
- Plan something good for Monday at noon.
- Cook for two days.
- If it stays for months, change more than Sunday.
`),
  decisions: lessonTexts(`
# Two Kinds of Doors
Some decisions open both ways. Walk through those quickly.
? What slows you down most? | Small choices | Big ones | Other people's
- Ask first whether you could come back.
- Give reversible choices an hour.
- Give the others a night, and a pencil.
- Most doors swing both ways.
- Regret prefers those who never turned the handle.

# What Would Be Easy
If this were easy, what would it look like? Start with that version.
? What do you usually make too big? | Projects | Parties | Apologies
- Hard is often a habit.
- Remove a person, a step, a tool.
- Ask who has done it in a day.
- Easy first, elegant later.
- Save the struggle for what deserves it.

# The Cost of Open Loops
Every undecided thing hums in the background. Switch some of them off.
? How loud is the hum today? | Silent | A murmur | An orchestra
- List everything you keep reconsidering.
- Decide three of them before you stand up.
- Give the rest a date.
- Strike out what nobody would miss.
- Notice how quiet it gets.

# Ask the Quiet One
In every meeting somebody has seen the problem and not been asked.
? Who speaks least in your meetings? | I know who | Never noticed | It's me
- Ask for written thoughts before talking.
- Let the youngest begin.
- Thank people for disagreeing.
- Pause longer than feels polite.
- Decide after the last voice, not after the loudest.

# Sleep On It, Once
One night makes a decision wiser. Ten nights only make it heavier.
? How many nights do you need? | None | One | Still counting
- Write both options down before bed.
- Ask in the morning which one you hoped for.
- Set the hour for deciding.
- New facts may reopen it; moods may not.
- A tired no is often a yes in need of sleep.

# The Smallest Test
You needn't be sure. You need a cheap way to find out.
? How do you find out? | I try it | I ask around | I worry
- Ask what would have to be true.
- Test that, for a week and for little money.
- Write down beforehand what would convince you.
- Believe the result, also the dull one.
- Small tests make brave people.

# Saying It in One Line
If you can't write the decision in one line, you haven't made it.
? Could you write yours in one line? | Yes | Nearly | That's the problem
- Who does what, until when.
- No "and" in the first half.
- Read it to somebody who was not there.
- Add why, for your later self.
- Put it where everybody sees it.

# When to Change Your Mind
Stubborn about the goal, relaxed about the road.
? How does changing your mind feel? | Like learning | Like losing | Depends who sees it
- Name your reasons, so that you notice when they vanish.
- Ask what you would do if you began today.
- Money already spent has no vote.
- Say it openly and early.
- Keep the lesson, leave the shame.

# One Foot, Then the Other
A decision is only worth the step that follows it.
? What follows your decisions? | Action | A meeting | Silence
- Take the first step within a day.
- Make it too small to refuse.
- Let somebody see you do it.
- Judge the direction after a month.
- Then decide the next thing.
`),
  enough: lessonTexts(`
# Rich in What
Money answers the question how. Write down the what yourself.
? What would more money change? | My time | My place | Honestly, little
- Describe an ordinary Tuesday you would love.
- Put a price on that Tuesday.
- You may own half of it already.
- Chase the Tuesday, not the figure.
- Look again when the children grow.

# The Quiet Portfolio
Own a little of many things, and then go for a walk.
? How often do you check your investments? | Yearly | Monthly | Before breakfast
- Costs are the one thing you control.
- Choose a mix that lets you sleep.
- Rebalance on your birthday.
- Write down why you hold each part.
- Excitement is a fee.

# Giving on Purpose
Give before you feel rich. That is how the feeling begins.
? How do you give? | By plan | When asked | Mostly time
- Choose one cause, and learn its name.
- Regular and small beats grand and rare.
- Give where you can see the face.
- Leave the steering to those who know the road.
- Teach it with your hands, not with speeches.
`),
};
