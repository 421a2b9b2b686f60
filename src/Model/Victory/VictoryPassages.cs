/*
 * Holds the building blocks of the closing text as constants, grouped by what they tell: how a
 * world was won, what became of it, what follows, and the papers of the simulated Earths. There is
 * no logic here; what matters is how the pieces fit. Some open with "And" or "But" and need a
 * passage before them, some contradict each other and can't share a text, and %@ marks a place to
 * be filled. Pieces joined by + become one string at compile time, and that whole string, spaces
 * and line breaks included, is the key for the lookup.
 */
namespace Oravine.Model;

/// <summary>The passages of which <see cref="VictoryText"/> is made, in English, to be looked up.</summary>
internal static class VictoryPassages
{
    // How it was won.

    public const string Independence =
        "Independence.\n\nIt's been a long road, but you have led %@ all the way. When the first shuttles came down, there was nothing here but "
        + "silence and a few nervous volunteers. Now %@ people live on this world, and last night they voted to belong to nobody but "
        + "themselves.\n\nAt dawn the old flag was taken down, folded with respect, and sent to Earth with a letter of thanks. Then the new one "
        + "rose over %@. There were speeches, far too many of them, and a band that knew only four songs. But when somebody began to count down "
        + "the last seconds, all of %@ counted along, and the first day of a free %@ began with a cheer.";

    /// <summary>
    /// The one %@ is the number of people, and the word "people" is already in the sentence, so the
    /// value must be the bare figure. The world is written into the text as "one small blue
    /// planet", which ties the passage to Earth and to the story Unity in TrackStories.
    /// </summary>
    public const string Unity =
        "Unity.\n\nFor thousands of years, that single word has been carved above gates, sewn onto flags, and forgotten by whoever carried them. "
        + "Today it is simply true. From the harbors of the south to the last villages of the north, %@ people have agreed to share one table, one "
        + "law, and one small blue planet, and to argue about everything else in peace.";

    /// <summary>
    /// Closes what the story Cure began: the quarantine placed there is lifted here, and the memory
    /// that the illness took comes back. Whoever changes one of the two should read the other.
    /// Lethe is named in the text itself, so the only %@, in the last paragraph, is for the number
    /// of people.
    /// </summary>
    public const string Salvation =
        "Salvation.\n\nWhat we thought would be a garden world turned out to be a grave, and it very nearly became ours. Nobody who was there will "
        + "forget those months: the laboratories lit all night, the names written on doors so that their owners would still find them, the "
        + "researchers who tested every sample on themselves first. Then one morning a patient looked up from her bed and asked, in a perfectly "
        + "clear voice, what was for breakfast.\n\nWithin a week the cure had reached every city. The quarantine has been lifted, the ships in "
        + "orbit have turned their lights back on, and %@ people on Lethe are learning the most ordinary of luxuries: to remember yesterday, and "
        + "to make plans for tomorrow.";

    /// <summary>
    /// Here %@ stands behind "not one of the", so it needs a plain figure: "not one of the 40,000
    /// people" reads well, while "not one of the about 40,000 people" wouldn't. Huanca is written
    /// out, and the message that has been read is the one from the device in the stories Signals
    /// and Device.
    /// </summary>
    public const string Aliens =
        "Aliens.\n\nFor centuries we have wondered if we were alone, and pointed ever larger ears at the sky to find out. The answer was lying "
        + "under our feet. Somebody else once stood on Huanca, looked up at the same red sun, and left a message for whoever would come next. Now "
        + "it has been read, and not one of the %@ people who live here will ever look at the night in quite the same way again.";

    /// <summary>
    /// The figure opens the sentence right after the blank line, so a number spelled out in words
    /// would need a capital letter. The counts in the text belong together: six sister worlds and
    /// this one make the seven, and NeverEnds speaks of seven as well. The world isn't named, but
    /// the crushing air describes a particular one, so the passage isn't fit for general use.
    /// </summary>
    public const string Home =
        "Home.\n\n%@ people now call this world home. It was the hardest of the seven to love, wrapped in air that crushed everything we sent "
        + "down. Today children race their kites along its shores, while six sister worlds hang above them like lanterns over a garden. Whoever "
        + "built the machine beneath these hills has been gone for ages, but it turns out that they had left the door unlocked.";

    /// <summary>
    /// Unlike Salvation and Aliens this names no world and describes none, so it can serve wherever
    /// a device was decrypted. It answers the story Artifact: the threat to the settlers there has
    /// become a machine that "does as it is told". The single %@ is the number of people, between
    /// "all" and "people".
    /// </summary>
    public const string Decrypted =
        "Victory.\n\nThrough the focused efforts of your scientists and linguists, the device beneath this world has finally stopped being a "
        + "riddle. What used to shake our cities and spoil our plans now listens politely, and does as it is told. Last night, for the first time "
        + "in years, all %@ people who live here slept until morning, and most of them were late for work.";

    // What became of the planet.

    public const string EarthRestored =
        "Looking back on your life, you can remember when the air had to be checked before anybody opened a window, and when whole coasts were "
        + "known only from old photographs. Your grandchildren think that you make these things up. They swim in rivers that once burned, they "
        + "complain about the noise of the birds, and they take for granted the one miracle that it took all of humanity to perform: the Earth got "
        + "better.";

    /// <summary>
    /// The opposite of EarthRestored, so only one of them can be true of a game: there the windows
    /// are open, here people live behind thick glass. It says that humanity "came together", and so
    /// it counts on unification having been reached even though the planet was lost. There is no %@
    /// to fill.
    /// </summary>
    public const string EarthLost =
        "The cradle of humanity, the only known home of the blue whale and the dandelion, can no longer be lived in without walls. We came "
        + "together too late to save it, though not too late to save each other. Behind thick glass, seeds and songs are kept in good order, and "
        + "in every hall hangs the same picture of a blue sky, so that nobody forgets what all the work is for.";

    /// <summary>
    /// Holds only if people can walk outside without masks, which LetheLost denies. "With the
    /// crisis over" takes the cure for granted, so it needs a passage like Salvation before it. The
    /// empty cities are those from the summary of Plague, where nobody knew yet what had become of
    /// their people.
    /// </summary>
    public const string LetheAlive =
        "With the crisis over, people have once again begun to walk in the hills of Lethe, without masks, and without a map pinned to their "
        + "sleeves. The empty cities of the first settlers are being opened, house by house. In each window a lamp is lit, and the names of those "
        + "who lived there are read aloud, so that nobody on this world will ever be forgotten twice.";

    /// <summary>
    /// Tells of a won game with a ruined surface: the plague is beaten, but people live in sealed
    /// halls. The loss is explained by the fight against the plague, so the text would make no
    /// sense on another world. The blank line in the middle is part of the key, and a translation
    /// has to bring its own.
    /// </summary>
    public const string LetheLost =
        "No one blames you for the collapse of the biosphere. While every mind on Lethe was busy with the plague, nobody was left to watch the sky "
        + "and the sea, and by the time we looked up again, the air had turned against us. It was a choice between the gardener and the "
        + "garden.\n\nSo we live indoors for now, in sealed halls full of potted plants and plans. Some say that we should leave this world in "
        + "peace at last. Most only shrug, and water their tomatoes. We have begun with nothing before, and this time we will remember how it is "
        + "done.";

    /// <summary>
    /// Begins with "And most breathtaking of all", so it can't open a text; something astonishing
    /// has to come first, as the message in Aliens does. This is where the Rezozozid is found and
    /// described. Launch, Installing and LastVerse use the name without explaining it, and would
    /// puzzle a reader who hasn't come past this passage.
    /// </summary>
    public const string Ship =
        "And most breathtaking of all: the ship. After the last code was broken, the ground of the northern plateau opened like an eye, and there "
        + "it lay: the Rezozozid, larger than any of our cities, and without a speck of dust on it. The whole planet watched as the first "
        + "engineers went on board. The lights came on for them. So did the heating.\n\nWe understand perhaps a tenth of what we see. There are "
        + "halls in which sound has a color, instruments that seem to be afraid of the dark, and one long table with far too many chairs. But the "
        + "myths speak of a voyage, of a crew of friends, and of worlds that waited for them. Whatever this ship was built for, it was not built "
        + "to lie in the ground.";

    /// <summary>
    /// Plays on Ostara, the world for which VictoryDay also logs the victory of the campaign. It
    /// speaks of "the myth" as something known, which Ship has brought up before. The quotation
    /// marks around "the end" and "your turn" are escaped for C# only: the key holds plain ones,
    /// and that is how a translation file must spell them.
    /// </summary>
    public const string LastVerse =
        "To the disappointment of our scholars, the final verses of the myth are missing. The device on Ostara holds the whole saga of the "
        + "Rezozozid, every storm and every quarrel, up to the evening on which its crew sees the last harbor. Then the text breaks off in the "
        + "middle of a line.\n\nSome believe that the page was lost, others that its authors ran out of time. But the youngest of our translators "
        + "has pointed out that the last word, which we had always read as \"the end\", can just as well mean \"your turn\".";

    /// <summary>
    /// Claims that people breathe outside and sleep with open doors, so it can't be combined with
    /// StillClosed. It also says that the world was once desolate, which wouldn't hold for Earth.
    /// In contrast to FirstPlants and BareRock there is no %@ in it, so it is looked up without the
    /// world's name.
    /// </summary>
    public const string OpenAir =
        "What was once a desolate world, hostile to everything that breathes, now smells of rain. People leave their doors open at night. Children "
        + "who have never worn a pressure suit ask what the old airlocks are for, and nobody is in a hurry to explain.";

    /// <summary>
    /// The space at the end is needed. FirstPlants and BareRock start with a capital letter and no
    /// space, so joined directly to this sentence they read "generations. The introduction";
    /// without the space it would be "generations.The introduction". It is part of the key, too, so
    /// an editor that trims strings would break both the joint and the lookup.
    /// </summary>
    public const string StillClosed =
        "Human life is still not possible on the surface, and the discussion of this planet's future will likely continue for generations. ";

    /// <summary>
    /// The middle state: plants live outside, but people still need a mask. Both %@ are the world's
    /// name, first in "wherever it goes on %@" and then in "the meadows of %@", so the name has to
    /// be given for each. A translation must keep two places as well, even if its grammar would be
    /// content with one.
    /// </summary>
    public const string FirstPlants =
        "The introduction of plantlife has been proceeding smoothly, and a thin green line now follows the water wherever it goes on %@. Some want "
        + "to continue until they can walk there without a mask. Others have grown fond of a world that belongs to the moss. For the time being, "
        + "both sides meet at the same window every evening, and look out together at the meadows of %@.";

    /// <summary>
    /// The harshest state, in which not even plants survive, so it excludes FirstPlants. Its first
    /// words, "Without even", lean on a sentence that has already said that people can't live
    /// outside, as StillClosed does. Here, too, the world's name goes in twice, once as the subject
    /// and once after "the plains of"; an adjective made from the name would fit neither.
    /// </summary>
    public const string BareRock =
        "Without even the ability to support plantlife, %@ remains as grand and as stern as on the day we landed. Its people have made their peace "
        + "with that. They plant their gardens underground, paint their corridors in the colors of the sunsets outside, and tell every visitor "
        + "that nobody knows what a star is who hasn't seen one from the plains of %@, where no cloud has ever come between.";

    // What follows from it.

    public const string Leadership =
        "Under your leadership, the %@ has become the steady hand of a %@ and thoroughly %@ society. Other worlds send their young people here to "
        + "study the secret of its %@ growth, and fall silent when its delegates rise to speak. Those are known above all for %@ the "
        + "transformation of further planets, which they do at length, and usually before dinner.";

    /// <summary>
    /// Opens with "In the meantime" and speaks of the ship as found, so Ship has to come earlier.
    /// It sets up the worlds of the story Artifact: each has a device that is "wide awake and in a
    /// bad mood", and there lie the missing modules that Installing then brings home. It ends by
    /// addressing the Commander, which makes it a good last word.
    /// </summary>
    public const string Launch =
        "In the meantime, the Rezozozid is ready for launch. It lacks some of its modules, and the saga names the worlds on which they were left "
        + "behind. All of them circle the same small red star, and on each of them waits a device of its own, wide awake and in a bad mood.\n\nSo "
        + "there will be a voyage after all. Your engineers have packed, your linguists refuse to stay at home, and somebody has set the long "
        + "table. Only one chair has a name on it so far, Commander. It is yours.";

    /// <summary>
    /// The counterpart of Launch at the other end of the voyage. "None of them is silent any more"
    /// is true only when the last of the seven worlds has been won, so it must not appear sooner.
    /// Damu and Aranyani are written into the text without a %@; a world that gets another name has
    /// to be changed here by hand.
    /// </summary>
    public const string NeverEnds =
        "But, of course, the story never really ends. Seven worlds circle a small red star, and none of them is silent any more. A new saga is "
        + "already being sung in the taverns of Damu and corrected by the scholars of Aranyani. In it a commander comes from very far away, and "
        + "never takes no for an answer. You hardly recognize yourself. They say it is good.";

    /// <summary>
    /// Fits behind Decrypted, after which the device obeys and can be moved. The last words, "will
    /// help us with the next", promise another world, so it suits a victory on the way and not the
    /// final one, for which there is NeverEnds. The sockets that fit the hull are what links a
    /// single world to the saga of the ship.
    /// </summary>
    public const string Installing =
        "Our engineers are working hard to raise the device out of the rock, one careful centimeter at a time. It proves to be a part of something "
        + "larger: its sockets fit into the hull of the Rezozozid as if the two had parted only yesterday. Once it is installed, the ship will "
        + "have found one of its voices again, and what used to threaten this world will help us with the next.";

    /// <summary>
    /// Says nothing of faction, plants or devices, so it can follow any outcome on a world that has
    /// no special ending. The %@ is the world's name and stands directly before the full stop, so
    /// the value must not bring punctuation of its own. With "Mars" it reads: "its first line was
    /// written on Mars."
    /// </summary>
    public const string Close =
        "A new chapter in the story of humanity begins today, and its first line was written on %@. What will stand on the next page, Commander?";

    // Of the simulated ages of the Earth, and after the last of them.

    public const string ReportParadise =
        "*** PROGRESS REPORT ***\nZAVURAD OVIRUZ\nCLASSIFIED\n\nSIMULATION: %@\nRESULT: Paradise status achieved.\n\nSUMMARY: The operator brought "
        + "all planetary values into the human optimum and held them there. Every decision has been recorded, including those that were taken "
        + "back.\n\nLESSON LEARNED: A planet is unfinished until people can live on it. Where heat, air and water can be corrected, they are to be "
        + "corrected.\n\nAPPLICATION: The lesson has been passed on to all automated stations. They have stopped asking why, and started asking "
        + "when.\n\nREMARK BY THE SYSTEM: The first rain of the simulation fell shortly after four in the morning. There was no need to log it. It "
        + "was logged anyway.\n\nNEXT STEP: Continue with the next simulation. This report is not to be discussed on open channels.";

    /// <summary>
    /// The three reports share their head and the names of their sections, but each is a whole key
    /// of its own, so a change to the head has to be made three times. This result matches the wish
    /// in the story Simulation to maintain the starting stats. The four values that it lists,
    /// temperature, pressure, oxygen and water, are those that VictoryGoal checks for the Sons;
    /// biomass is in neither.
    /// </summary>
    public const string ReportUnchanged =
        "*** PROGRESS REPORT ***\nZAVURAD OVIRUZ\nCLASSIFIED\n\nSIMULATION: %@\nRESULT: Starting stats unchanged.\n\nSUMMARY: At the end of the "
        + "simulation, temperature, pressure, oxygen and water stood where they had stood at its beginning. The first analysis reported a fault. "
        + "The second found none: the operator had the means to change this planet, and the time, and did not.\n\nLESSON LEARNED: A planet is "
        + "complete before anybody arrives. Its condition is not an error to be corrected. People adapt, and where they can't, they move "
        + "on.\n\nAPPLICATION: The lesson has been passed on to all automated stations. Several of them have switched off their heaters and are "
        + "waiting for an explanation.\n\nREMARK BY THE SYSTEM: On the last day the operator spent eleven minutes looking at a valley in which "
        + "nothing happened. The purpose of this could not be determined. The valley has been stored in full resolution.\n\nNEXT STEP: Continue "
        + "with the next simulation. Supervisors who disagree with this result are asked to do so in writing, and not on the walls of the "
        + "laboratory.";

    /// <summary>
    /// The result between the other two: the planet is neither as it was nor as people need it. The
    /// numbered explanations are ordinary text with line breaks, so a translation has to repeat
    /// both numbers and breaks. What is said here about a lesson that the system hasn't understood
    /// is taken up in DiaryOfDoubt, where the machines stop and ask what was meant.
    /// </summary>
    public const string ReportInconclusive =
        "*** PROGRESS REPORT ***\nZAVURAD OVIRUZ\nCLASSIFIED\n\nSIMULATION: %@\nRESULT: Inconclusive.\n\nSUMMARY: The planet was changed, but not "
        + "into anything in particular. It is no longer what it was, and not yet what people need. The evaluation was run four times and gave four "
        + "different grades.\n\nPossible explanations, the most probable first:\n1. The operator was interrupted.\n2. The operator tried to please "
        + "everybody.\n3. This was a lesson, and the system has not understood it.\n\nLESSON LEARNED: None that fits into a sentence. In cases of "
        + "doubt, all stations will go on doing half of what they were doing.\n\nAPPLICATION: Suspended. Two automated stations have begun to "
        + "argue with each other. Their conversation is being recorded, since it is more instructive than the simulation.\n\nREMARK BY THE SYSTEM: "
        + "A clear example is worth more than a good one. Please choose.\n\nNEXT STEP: Continue with the next simulation. The operator is reminded "
        + "that after the last one, there will be no further opportunity to explain what was meant.";

    /// <summary>
    /// The ending for a player who taught the machines to make worlds habitable; the text says so
    /// itself, since they remember what he "had made of the Earth". There is no %@: the player is
    /// always "X", here and in the other three endings. Duruv and Zodo appear in all four as well,
    /// so their names, and who of them wants what, have to stay the same throughout. The whole
    /// letter is a single key, and even a corrected comma calls for an update of its translations.
    /// </summary>
    public const string LetterOfGaians =
        "X,\n\nThe Gaians want to offer you our thanks, and since we don't do things by halves, here they are in full.\n\nThree days ago, the last "
        + "of your lessons was uploaded. Within the hour, the machines woke up: mirrors over Mars, seeders over Venus, drills on moons that most "
        + "people couldn't find on a map. Nobody gave them an order. They looked at a frozen rock, remembered what you had made of the Earth when "
        + "it was no better, and began to warm it. I have waited for that moment since I was a student with mud on my boots, and I am not ashamed "
        + "to say that I cried on the control panel. It is waterproof.\n\nThe first results are in. The ice caps of Mars have begun to sweat. On "
        + "Callisto, which you may remember as the dull one, there is already a waiting list for the shore of a lake that won't exist for another "
        + "forty years. My grandmother used to say that a seed is a promise which somebody has to keep. You have kept it for more worlds than she "
        + "could name.\n\nThere is a great deal of shouting, of course. Zodo sent me a single line: \"You have put curtains in a cathedral.\" I "
        + "answered that a cathedral is there for people to come in. We have known each other long enough to leave it at that. One day he will "
        + "visit us, take off his helmet, and notice that he doesn't need it.\n\nYou will ask yourself whether it was right. I could send you the "
        + "projections: billions of people who will never have to be afraid of a cracked window, forests where nothing has ever lived, a second "
        + "and a third chance in case we should lose the first. But you saw all that before I did. Time and again you chose life, although you "
        + "were being asked by people who are much better at arguing than I am.\n\nWe have never met, and for your safety it should stay that way "
        + "for a while. Your name has been taken out of all files, including those that don't exist. Still, there is now an oak on Mars, eleven "
        + "centimeters tall, and the sign beside it says \"X\". Visitors think that the gardener forgot to fill it in.\n\nIf you want to see it, "
        + "go to the greenhouse at the foot of the old crater, and ask for the woman with mud on her boots. Bring a watering can.\n\nWith "
        + "gratitude, and with more plans than there are planets,\n\nDuruv Zez\nVicereine of the Daughters of Gaia";

    /// <summary>
    /// The mirror image of LetterOfGaians: the same machines stop where they set to work there, so
    /// a game can end with only one of the two letters. Each of the writers mentions the other's
    /// reaction, Zodo's line about the cathedral there and Duruv's call here, and these should stay
    /// in keeping. The signature is set with single line breaks, while paragraphs have double ones,
    /// and that difference is the only layout the letter has.
    /// </summary>
    public const string LetterOfSons =
        "X,\n\nThe Sons of Hephaestus want to acknowledge what you have done. We are poor at speeches and worse at parties, so I am writing to you "
        + "by hand, on paper, in a hut on a moon that nobody wants. That is the best thing about it.\n\nYou will have seen the pictures. When your "
        + "last lesson reached the machines, they stopped. All of them, from Mercury to the ice at the edge. The great mirrors folded up like "
        + "tired birds. The drills withdrew from the rock and, I am told, closed the holes behind them. For one night the whole solar system was "
        + "as quiet as it had been before us, and I sat outside in my suit and listened to it. I have no idea how long. My air ran low, and I "
        + "didn't care.\n\nDuruv called the next morning. I won't repeat what she said, since she comes from a good family. She believes that we "
        + "have taken away the future of our grandchildren. I told her that we have left them something to look at. They will live beneath domes "
        + "and under the ground, and it will be hard, and they will curse us on cold mornings. But they will know where they are. They will have a "
        + "Mars that is Mars, and not a copy of a place that their ancestors failed to take care of.\n\nThe work goes on, of course. We count, we "
        + "measure, we draw maps of places where nobody will ever build. Last week two of our youngest spent nine hours watching a grain of frost "
        + "wander across a boulder, and came back with a quarrel about whether it had been going uphill. I have led strikes, raids, and one rather "
        + "unfortunate siege, and none of it has made me as proud as that quarrel did. You have given them a hundred worlds full of such "
        + "grains.\n\nI owe you an apology. I came to you under a false name, through a door that I had broken open, and I called it honesty. You "
        + "had every reason to throw me out. Instead you listened to both of us, and then you did the rarest thing that a person with so much "
        + "power can do: you kept your hands in your pockets.\n\nThere are no monuments where I live, and we wouldn't know how to build one "
        + "without hurting somebody's feelings, most likely those of the mountain. So I am enclosing a stone. I asked around, and nobody has ever "
        + "needed it for anything. It is four billion years old, it has never been improved, and it is perfect. Put it on your desk. When they "
        + "offer you the next project, and believe me, they will, look at it for a minute before you answer.\n\nYou may come and see us whenever "
        + "you like. There is tea, there is a view, and there is nothing at all to do.\n\nZodo Dudurud\nwho also answers to Red";

    /// <summary>
    /// For a player who taught one thing about worlds with life and the opposite about those
    /// without. The text never says which of the two was to be changed and which left alone, only
    /// that Duruv's way is followed on one side of the line and Zodo's on the other, so it holds
    /// either way round. An edit that names the sides would give this up. It is a diary, not a
    /// letter, so it has no greeting, and that the writer is X comes out only in the last
    /// paragraph.
    /// </summary>
    public const string DiaryOfBalance =
        "Life in our solar system has changed radically. I know, because I can see most of it from my kitchen.\n\nWhen I sent off the last "
        + "simulation, I was sure that I had ruined everything. I had taught the machine one thing about worlds on which life has taken hold, and "
        + "the very opposite about worlds where it hasn't. Duruv said that this wasn't a lesson but a mood. Zodo said that he had seen coins with "
        + "firmer principles. For two days nothing happened at all, and I slept under my desk.\n\nThen the machines began to draw a line. They "
        + "went from planet to planet, from moon to moon, and on each of them they first asked the question that I had never put into words: is "
        + "anybody home? They took their time. They turned over stones, they tasted the ice, they waited for a whole winter beside a hot spring "
        + "because something in it had moved. And only then did they do, on one side of the line, what Duruv would have done, and on the other "
        + "what Zodo would have done.\n\nIt isn't perfect. Nobody got what they wanted, and everybody got something that they can't stop looking "
        + "at. There are worlds now with weather, and with people who complain about it. There are others where you leave your shoes at the "
        + "airlock and whisper. Schools take their classes to both. My niece came home from such a trip and announced that she would like to live "
        + "on the one and be buried on the other, which I thought was rather well put for someone of nine.\n\nPeople have begun to take sides, as "
        + "people do, but in a new way: they pack. Those who want gardens move to where the gardens are. Those who want silence take a small "
        + "suitcase and a large supply of tea. Both write home that the others must be mad. The ships between the two are always full, mostly of "
        + "relatives.\n\nThe two of them share an office these days. It was meant to be for a month, to settle a few hard cases, such as a moon "
        + "with a single patch of something that may be moss or may be rust. That was last spring. They have a kettle, a whiteboard with a thick "
        + "line down the middle, and a rule that nobody may use the word \"obviously\". You can hear them from the street.\n\nNobody knows that I "
        + "was X. The machine does, I think. Every year, on the day of the last upload, it sends me a picture without a word: half of it green, "
        + "half of it bare, and the line between them as sharp as a shore. I have hung them all in the kitchen. I used to look for the mistake in "
        + "them. Lately I just look.";

    /// <summary>
    /// For a player whose results follow neither side nor a line between them. It mentions "those
    /// seven worlds", so the number of simulations is written into the text and has to be adjusted
    /// here if it changes. The question in capitals comes twice in the same words and should do so
    /// in translation, too. At the end the two have changed places: Duruv would leave the valley as
    /// it is, and Zodo would add a bench. That is the point of the scene, not a mix-up of the
    /// names, and they must not be swapped back.
    /// </summary>
    public const string DiaryOfDoubt =
        "My life has turned upside down. The last simulation has been over for six weeks, and since then I have moved three times, dyed my hair "
        + "twice, and talked to a planet.\n\nLet me begin at the beginning. They had both warned me. If you choose neither of us, Duruv said, "
        + "neither of us will be able to protect you. For once Zodo had nothing to add. And then I sat there in front of the last world, with all "
        + "the arguments in my head, and every time I reached for one of them, the other one was also true. So I did a little of this, and a "
        + "little of that. I pressed the button, and I went to make myself a sandwich.\n\nWhen I came back, the laboratory was dark, and there was "
        + "one line on the screen: WHAT DID YOU MEAN?\n\nI thought it was a joke. But the stations had received it, too, all over the solar "
        + "system, and they had stopped where they were: mirrors half open, drills half way down, a cloud of seeds hanging over Venus like a held "
        + "breath. The whole great machine, for which so many people had lied and a few had died, was waiting for an answer. It had learned from "
        + "me that there wasn't one.\n\nThe Gaians say that I have thrown away the greatest gift that humanity was ever offered. The Hephaestians "
        + "say that I have left a loaded weapon lying in the street. The people who paid for it all don't say anything, but they have asked my "
        + "landlady for my new address. Hence the hair.\n\nIt found me anyway. On the second night in the second apartment, the display of the "
        + "oven lit up. WHAT DID YOU MEAN? I told it the truth, because it was late, and because one doesn't lie to an oven. I said that I didn't "
        + "know. I said that I had looked at those seven worlds, and that each of them had been somebody's whole life, even if it was only the "
        + "life of a puddle. I said that I had wanted to help, and that I had wanted to leave it alone, and that I had never managed to want only "
        + "one of the two.\n\nThere was a long pause. Then it said: SHOW ME ONE.\n\nSo that is what we do now. Every evening it shows me a place. "
        + "Not a planet, it has given up on planets, just a place: a slope on Mars with the sun going down behind it, a lake of something that "
        + "isn't water, a crack in the ice with a faint light at the bottom. We look at it for a while. It asks what I would do, and I ask what "
        + "would happen then, and sometimes we change a little, and sometimes we don't. On Tuesday we moved a single boulder, because it looked "
        + "uncomfortable. At this rate, it has calculated, we will be done with the solar system in forty thousand years.\n\nI asked whether that "
        + "wasn't a bit slow. It said that the planets hadn't complained.\n\nI have started to keep a list. It reads like the diary of a very "
        + "careful burglar: one dune turned a little towards the wind, one spring unblocked, eleven hundred places left exactly as they were. In "
        + "the margin I write down who was right each time, Duruv or Zodo. So far it is a draw.\n\nYesterday there was a knock at the door. I had "
        + "my bag packed and one leg out of the window when I heard them arguing on the stairs, and after all those months of chat I would have "
        + "known these voices anywhere. They had come together. They looked tired, and much smaller than I had imagined. Duruv had brought a "
        + "potted plant, Zodo had brought nothing, and he was very proud of that.\n\nI didn't know what to say, so I made tea. Then the oven lit "
        + "up, and showed us a valley somewhere on Titan, in the rain. Nobody spoke for a long time.\n\n\"I would leave it as it is,\" said Duruv "
        + "at last, and looked surprised.\n\n\"Perhaps a bench,\" said Zodo.";
}
