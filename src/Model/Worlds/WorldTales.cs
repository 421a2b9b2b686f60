using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>What the player reads of a world before he begins a game there.</summary>
/// <param name="Difficulty">In English, to be looked up like <paramref name="Text"/>.</param>
/// <param name="WonBefore">The worlds of its story that have to be won before; the one to begin with first.</param>
public sealed record WorldTale(string World, string Difficulty, string Text, params ImmutableArray<string> WonBefore);

public static class WorldTales
{
    private const string Easy = "EASY", Medium = "MEDIUM", Hard = "HARD";

    /// <summary>Of worlds that wait until <see cref="WorldCatalogue.Gateway"/> is won.</summary>
    public const string Locked =
        "We hope eventually to settle all the worlds of this system, but first we must gain a foothold. The supplies of our generation ship "
        + "are meant for one colony, and that is Huanca.\n\n"
        + "Only when our people there can live from their own fields will we be able to try the more hostile neighbors.\n\n"
        + "Please complete Huanca before you land on this world.";

    /// <summary>Of the last world of that story, as long as others are left.</summary>
    public const string Waiting =
        "Even after all we've learned of this system, Ostara keeps its secret. No ship has come back out of its atmosphere, and no scan "
        + "reaches the ground.\n\n"
        + "The Rezozozid might get through, once it is fully upgraded. Keep exploring, and return when this is the only world that remains.";

    public static readonly ImmutableArray<WorldTale> All =
    [
        new("Mercury", Easy,
            "Named for the quick-footed messenger of the classical gods, Mercury races around the Sun in only 88 days. It turns so slowly, "
            + "though, that one of its days lasts two of its years: whoever sets out on foot can walk in an endless twilight.\n\n"
            + "It is a heat-blasted rock without air to speak of. No other planet knows such a gap between noon and midnight, with metal "
            + "melting in the sun and frost that never thaws in the deepest craters. Your first task will be to bring it shade."),
        new("Venus", Medium,
            "With a surface temperature over 850 degrees Fahrenheit and air as heavy as an ocean, Venus has crushed or melted nearly "
            + "everything we ever landed on it. Poets named it for love. They had only seen it from afar.\n\n"
            + "Thin out the air first, cool the ground, and clear the sky until the stars come through. Then you can collect water, drop by "
            + "drop, and plant the first green thing that this world has ever seen."),
        new("Earth", Hard,
            "Earth is the cradle of civilization and the only world we never had to change. We changed it all the same. The ice is going, the "
            + "seas are rising, and every year the air holds a little more of what we have burned.\n\n"
            + "Slow the rise of these gases before the cities give way: the first one drowns after two hours. Research the Cooling Plant at "
            + "once and build three of them. And pause the game whenever you leave, for without biospheres its billions of people eat the land "
            + "bare. With biospheres, the elephants do so in Expert Mode: cull them at once."),
        new("Moon", Medium,
            "The moment that a human foot first touched the Moon, half the world held its breath in front of a screen. A few more visits "
            + "followed, and then nobody came back for longer than most people can remember.\n\n"
            + "This time we have come to stay. The Moon is small, so every flat piece of ground is precious: think twice about where you build "
            + "your cities, and make room in them before the next ship arrives with its lights on."),
        new("Mars", Easy,
            "Before humanity even knew what the stars were, people followed a small red light across the night and made up stories about it. "
            + "Later they saw it through telescopes, and the stories only grew longer.\n\n"
            + "Four billion years ago Mars was a world like ours, with rain, with rivers, and with an ocean in the north. The rivers are dust "
            + "now, but the ice is still there. Thicken the air and warm the ground until it gives way. Then bring back the water, and with it "
            + "life."),
        new("Io", Medium,
            "Io is named for one of the many loves of the king of the gods, who turned her into a cow to hide her from his wife. It did not "
            + "help her much, and the moon has no quiet life either.\n\n"
            + "When it was first seen beside Jupiter in 1610, together with its three sisters, it became one of the first proofs that not "
            + "everything circles the Earth. Two generations later its eclipses told us how fast light travels.\n\n"
            + "Jupiter kneads Io like dough. Hundreds of volcanoes throw sulfur into the sky, and where it falls the ground turns yellow, "
            + "orange, red and black, so that settlers speak of living on a pizza. It is the most restless place in the solar system. You will "
            + "never be short of heat. You will be short of almost everything else."),
        new("Europa", Hard,
            "If life exists beyond Earth in our solar system, it may well be swimming under the ice of Europa. Brown cracks run across a "
            + "shell as smooth as a billiard ball, and everything we have measured speaks of an ocean below it, deeper than any on Earth and "
            + "dark since the beginning.\n\n"
            + "You can build on the ice and leave the rest to itself. Or you can melt it, and give this moon waves, beaches and a blue sky. But "
            + "remember where your cities stand: once the ice is gone, there is nothing below them but water."),
        new("Ganymede", Easy,
            "While all four of the great moons of Jupiter are named for those whom the king of the gods had fallen for, Ganymede is the only "
            + "man among them: a shepherd, whom an eagle carried up to heaven to pour the wine there.\n\n"
            + "It is the largest moon of the solar system, larger than Mercury, and the only one with a magnetic field of its own, so that "
            + "northern lights dance over its ice. Its gravity keeps soup in a bowl and children on the ground, which is more than most moons "
            + "can promise. Many settlers ask for nothing else."),
        new("Callisto", Easy,
            "Craters are at home throughout the solar system, but nowhere do they live as closely together as on Callisto. Its surface is the "
            + "oldest that we know. For four billion years nothing has happened here that did not fall from the sky, and there is hardly room "
            + "left for a new crater that does not spoil an old one.\n\n"
            + "For a settler this is good news. Each of these bowls can become a lake one day, with a ridge around it for a town and a view. "
            + "Callisto keeps its distance from Jupiter's deadly belts, so its radiation is the lowest among the great moons, and an ocean may "
            + "be waiting far below. Nobody has ever called this place exciting. That is why people come here to raise their children."),
        new("Tethys", Medium,
            "With the lowest density of any major moon, Tethys is almost pure water ice, and would float if somebody found a bathtub for it. "
            + "From a distance it looks like what it is: a plain snowball, with one dent so large that it is a wonder the whole moon did not "
            + "burst.\n\n"
            + "There is nothing to be afraid of here and, so far, nothing to do. No other world is so much what its settlers make of it. Warm "
            + "it a little, and you will stand on an ocean. It is only a snowball. But it will be your home."),
        new("Dione", Medium,
            "Discovered in 1684 by an astronomer who wanted to give his finds to a king, Dione was only a point of light for three hundred "
            + "years. Then the first probes flew past and found a world of ice, much like its sister Rhea, with bright threads drawn across its "
            + "dark side.\n\n"
            + "The threads are cliffs of ice, hundreds of meters high, and they shine in the sun like new glass. In this gravity a fall from "
            + "the top takes almost a minute, which is why climbers and jumpers were the first to ask for tickets. Please build them a town to "
            + "come home to."),
        new("Rhea", Hard,
            "The second-largest of Saturn's moons, Rhea is also one of the quietest. Three quarters of it are ice and one quarter is rock, "
            + "and some measurements say that the rock has sunk to the middle, as it does on proper planets. Others say that it has not. "
            + "Somebody will have to go there and drill.\n\n"
            + "Stranger still, a passing probe once saw its instruments dim on both sides of the moon, as if something thin lay in the way. "
            + "Does Rhea have rings of its own, a moon's private copy of the great ones above? Nobody has found them since. A world so cold and "
            + "so far from help is hard to settle, but it may have the best view of all."),
        new("Titan", Easy,
            "With a mass greater than all of Saturn's other moons together, Titan holds on to what they have lost: an atmosphere, thicker "
            + "than that of the Earth and orange as evening. Below it there is weather. Rivers run through valleys, rain falls in slow fat "
            + "drops, and lakes lie between the hills. But it is methane that falls and flows, at 290 degrees below zero.\n\n"
            + "The air is heavy here and you are light. Strap a pair of wings to your arms, run a few steps, and you will do what people have "
            + "dreamed of since they first saw a bird. Your settlers will not need much to be happy on Titan. Something to breathe would be a "
            + "good beginning."),
        new("Iapetus", Medium,
            "Known to early settlers as \"The Walnut of Saturn,\" Iapetus wears a ridge along its equator, up to twenty kilometers high and so "
            + "straight that the first pictures were taken for a fault of the camera. Nobody knows how it came there. Perhaps a ring fell down.\n\n"
            + "One half of the moon is as dark as coal and the other as bright as snow. Its mountains and craters bear names from an old French "
            + "epic, so that you can cross from the hero to his traitor in an afternoon.\n\n"
            + "Iapetus circles far outside, where the rings are not seen from the edge but in all their glory. Help takes long to arrive here. "
            + "On the other hand, half of the way to space is already built: there is no finer place for the foot of a space elevator than the "
            + "crest of that ridge."),
        new("Miranda", Medium,
            "Miranda is a relatively unimpressive moon, a small ball of ice that you could drive around in a week, if it were not for one "
            + "thing: it looks as if it had been broken into pieces and put together again by somebody in a hurry. And in one of the seams "
            + "stands the tallest cliff in the solar system.\n\n"
            + "It is twenty kilometers high. A stone dropped from its edge takes more than ten minutes to the ground, and a careful jumper with "
            + "a small rocket arrives in good health. Ever since that became known there has been a waiting list for every apartment on "
            + "Miranda. Build quickly."),
        new("Ariel", Medium,
            "Following the pattern of naming the moons of Uranus for spirits and fairies out of old plays, Ariel bears the name of a sprite "
            + "of the air who serves a magician and wants only to be free. It is the brightest of the family. Long valleys have opened in its "
            + "ice, and something has flowed into them and smoothed the ground, not very long ago as moons reckon.\n\n"
            + "Uranus lies on its side, and its moons with it. The sun stays up for forty-two years and then goes down for as long. Your first "
            + "settlers will see one sunset. Their children will have to be told about the next morning."),
        new("Umbriel", Hard,
            "Umbriel is a world of craters. Some are as small as a village square, others would swallow a country, and nearly all of them are "
            + "dark, as if soot had snowed on them. Only one has a bright ring on its floor, right at the edge of what can be seen from Uranus, "
            + "and nobody has found out yet who left the light on.\n\n"
            + "You could not ask for better places to put a dome on: the walls are there, and only the roof is missing. But a bowl is also "
            + "where water collects. When you warm this moon, every crater wants to be a lake. Keep an eye on the sea level, or you will teach "
            + "a whole city to swim."),
        new("Titania", Easy,
            "Titania is a queen: the queen of the fairies in a comedy that people still laugh about, and the largest moon of Uranus. Half of "
            + "her is rock, half is ice, and neither has had an easy life. Canyons run from pole to pole, steep scarps throw shadows over the "
            + "craters, and somewhere below there may be a last layer of warm and salty water.\n\n"
            + "For Uranus this is a friendly place. Bring a little air, and the canyons will do the rest."),
        new("Oberon", Easy,
            "Named for the king of the fairies in the same comedy in which Titania is queen, Oberon is her mirror in the sky as well: almost "
            + "as large, half ice and half rock, and discovered in the same night. In the play the two quarrel over a child, and the weather of "
            + "the whole world suffers from it.\n\n"
            + "Here there is no weather yet. Oberon is the outermost of the great moons of Uranus, cold, dark red and covered with craters, in "
            + "some of which something black has welled up. One mountain is taller than any on Earth. You will weigh little enough to climb it "
            + "before lunch."),
        new("Triton", Medium,
            "Discovered in 1846 but not named for decades, Triton finally got the name of a son of the god of the sea, who calms the waves by "
            + "blowing into a shell. It makes up nearly everything that circles Neptune, and it does so the wrong way round. It was probably a "
            + "free planet once, until it came too close.\n\n"
            + "Its ice is frozen nitrogen, over water as hard as rock, with hardly a crater in it: this ground is young. Dark fountains rise "
            + "eight kilometers high and drift away in the wind. It is one of the coldest places ever measured. Something below is still warm, "
            + "though. Begin there."),
        new("Ceres", Medium,
            "The largest object in the asteroid belt, Ceres was called a planet for half a century, until astronomers had found so many "
            + "neighbors that they ran out of patience, and of gods. It is a quiet little world with a quarter of its weight in water.\n\n"
            + "In one of its craters white spots shine like the lights of a town. They are salt, left behind by brine that rose from below, and "
            + "a lonely mountain nearby may be a volcano of ice. It could wake up any century now."),
        new("Pluto", Easy,
            "Originally considered a full planet by many people, and defended as one to this day, Pluto was put among the dwarfs in 2006 by a "
            + "show of hands. It did not seem to mind. When the first probe arrived there, after nine years of flight, it was greeted by a "
            + "heart: a plain of frozen nitrogen, a thousand kilometers wide.\n\n"
            + "For generations this was the end of the map, the place where the Sun is just another star. To settle it is a very long way to "
            + "go, for very little warmth. That has never stopped anybody."),
        new("Charon", Easy,
            "The largest of five moons of Pluto, Charon is half as wide as its planet, and so heavy that the two circle a point in the empty "
            + "space between them, always face to face, like dancers who hold each other by the hands. Some say that neither is a moon, and "
            + "that this is a double world.\n\n"
            + "On its northern pole lies a cap of dark red. It is made of the same stuff that life once began with, blown over from Pluto, "
            + "frozen and baked by the faint light of the Sun. Somebody ought to take a closer look. You will be living next door to it."),
        new("Makemake", Easy,
            "Originally discovered shortly after Easter in 2005, Makemake was called \"Easterbunny\" until it got a proper name. That one comes "
            + "from Easter Island, whose people say that the god Makemake made them and all the birds.\n\n"
            + "It is a red and glittering little world of frozen methane, without air, without a volcano, and with one moon as black as coal. "
            + "The god had an easier beginning. But he had to do without engineers."),
        new("Eris", Hard,
            "Originally considered to be a tenth planet because it weighs more than Pluto, Eris caused so much trouble among astronomers that "
            + "they ended up with eight. Fittingly, it is named for the goddess of strife, who once started a war with an apple.\n\n"
            + "Its surface is shattered, its air lies frozen on the ground, and help is thirteen light-hours away. Try to keep the peace."),
        new("Sedna", Medium,
            "Orbiting at almost three times the distance of Neptune, and that is nearly as close as it ever comes, Sedna is one of the "
            + "reddest worlds that we know, and one of the loneliest. Its year lasts 11,400 of ours. When it last stood where it is now, people "
            + "were just learning to sow.\n\n"
            + "No planet could have thrown it so far out. Some believe that it was born under another star and taken along as the two suns "
            + "passed each other. If that is true, you are about to settle another solar system without having to leave your own."),
        new("Damu", Medium,
            "A heat-blasted rock, Damu has no atmosphere to soften the light of the red sun, which fills a good part of its sky. Sulfur has "
            + "painted it yellow from pole to pole. It ought to be the simplest world to explore: there is no weather, no water and nothing to "
            + "hide behind.\n\n"
            + "And yet every probe that we have landed there falls silent within hours. None of them was damaged. They just stop answering, one "
            + "after the other, as if they had been told to.", "Huanca"),
        new("Aja", Medium,
            "Even from the surface of Huanca, our settlers can see the clouds of Aja, a small orange lamp in the evening sky. Below those "
            + "clouds are oceans and land, with warm rain, and more than one family has already picked out its beach.\n\n"
            + "But the air will not keep still. Its pressure rises and falls from week to week, sometimes within an hour, and no storm or "
            + "season explains it. It looks almost as if something down there were breathing.", "Huanca"),
        new("Huanca", Easy,
            "Our new home. After eight generations in this hollowed-out asteroid, with a lamp for a sun and names on the wall for everybody "
            + "who did not live to see it, we have arrived at TRAPPIST-1.\n\n"
            + "Seven worlds circle the red star. Huanca is the kindest of them, with seas, a thin air and a sky that is never quite dark. We "
            + "will land here first. From here we can reach all the others, once we know how to live under an open sky."),
        new("Ruaumoko", Hard,
            "A world almost entirely covered in water, Ruaumoko shows us a few dark mountaintops and otherwise nothing but waves. Three "
            + "neighboring planets pull at them, and the tides run around the globe as high as houses.\n\n"
            + "Land is down there. If we lower the sea with care, we will see whole continents that nobody has set foot on, but every meter too "
            + "much will be missed later. And keep the tide gauges in sight: they report a sea level that changes without any reason, as if "
            + "somebody had pulled a plug, and then thought better of it.", "Huanca"),
        new("Asintmah", Medium,
            "Playfully nicknamed 'the Doom Star' by settlers, Asintmah carries a single crater on its equator, so wide and so round that it "
            + "seems to be looking at you. The old film that this name comes from is still shown on every birthday on our ship.\n\n"
            + "The planet is frozen, but not quite. Ice melts under the noon sun, and all the water runs down into the eye. A town on its shore "
            + "would have everything it needs. That was what the eleven people of our first landing thought, too. Their last message said that "
            + "the weather was fine. The place where their camp had stood was empty, and very clean.", "Huanca"),
        new("Ostara", Hard,
            "The Rezozozid has been completely upgraded, and our engineers agree, after a long night and a good deal of coffee, that it may "
            + "survive the entry into Ostara's atmosphere. They would not say \"will.\"\n\n"
            + "This is the last journey. Nobody knows what is waiting below the clouds, only that all the other devices on all the other worlds "
            + "seem to point there. If it goes well, TRAPPIST-1 will finally be tamed, and ours. If it does not, at least we will have found "
            + "out.", "Huanca", "Damu", "Aja", "Ruaumoko", "Asintmah", "Aranyani"),
        new("Aranyani", Medium,
            "A frozen snowball littered with craters, Aranyani is the outermost world of TRAPPIST-1 and the only one that looks like an old "
            + "friend: it could be a moon of Jupiter. Nobody expected anything there but ice, peace and quiet.\n\n"
            + "Then we sent probes. Each of them entered its orbit without a fault, and at once forgot everything: its orders, its name, how to "
            + "turn on its radio. Something on that snowball erases them, politely and completely.", "Huanca"),
        new("Vaalbara", Easy,
            "3.6 - 2.7 Billion Years Ago\n\n"
            + "The first continent has risen out of a green sea, and Vaalbara is what we call it today. Nobody would have called it anything "
            + "then. The air is hot, heavy and without oxygen, the Moon hangs huge in the sky, and the days are short.\n\n"
            + "But in the shallow water something grows. Layer upon layer, slimy mats turn into low round stones, the stromatolites. It is the "
            + "only life that there is, and all that will ever follow depends on it. Try not to step on it."),
        new("Rodinia", Easy,
            "1.3 Billion - 633 Million Years Ago\n\n"
            + "All land is one land. Rodinia lies around the equator, bare and red, for nothing has ever thought of leaving the water. Then the "
            + "continent breaks apart. Rain falls on fresh rock and washes the warmth out of the air, the ice comes down from the poles, and it "
            + "does not stop: \"Snowball Earth.\"\n\n"
            + "For millions of years the whole planet is white. Somewhere under the ice a few small creatures hold on, and when it melts they "
            + "will have more ideas than ever before. Help them through the winter.", "Vaalbara"),
        new("Cambria", Medium,
            "541 - 485 Million Years Ago\n\n"
            + "For three billion years life was content to be small. Now it tries out everything at once: eyes, shells, claws, and a creature "
            + "with five eyes and a nozzle. Almost every kind of animal that we know begins in these warm seas, and many that we would not "
            + "believe.\n\n"
            + "We call it the Cambrian explosion, and explosions are hard to steer. Expect wild swings in the biosphere, in the air and in the "
            + "sea. Above all, expect to be surprised.", "Rodinia"),
        new("Cretacea", Hard,
            "145 - 66 Million Years Ago\n\n"
            + "This is the age of the dinosaurs, and the Earth is at its best: steamy, green up to the poles, and loud. The first flowers open, "
            + "the first bees find them, and something the size of a house is coming through the ferns.\n\n"
            + "Life needs no help here. But there is a bright new light in the night sky, and it grows a little every evening.", "Cambria"),
        new("Dania", Hard,
            "66 - 61 Million Years Ago\n\n"
            + "The light has come down. It took a few hours to end an age that had lasted a hundred million years, and the volcanic eruptions "
            + "did the rest. Ash hides the sun, the forests have burned, and nothing larger than a dog has survived.\n\n"
            + "But something smaller has. Between the roots, warm and furry and rather hungry, sit the ancestors of whales, bats, horses and "
            + "yourself. Clear the sky and bring back the plants. This is their chance, and they will not get another one.", "Cretacea"),
        new("Chibania", Medium,
            "781 - 126 Thousand Years Ago\n\n"
            + "The ice comes and goes. Each time it buries half a continent, and each time the mammoths move south and come back again. People "
            + "follow them. Not one kind of people, as today, but several: they know fire, they look after their old, and they watch the stars "
            + "with the same questions as we do.\n\n"
            + "Their villages stand here and there between the glaciers. Be patient with them, and learn their languages. Of all the neighbors "
            + "that we will ever have, these are the closest relatives.", "Dania"),
        new("Ultima", Hard,
            "250 Million Years From Now\n\n"
            + "The continents have met again, and there is only one shore left. Under the dust of its deserts lie streets, harbors and halls "
            + "whose purpose nobody remembers. Humanity has gone. It did not say where, and it left the door open.\n\n"
            + "The sun is hotter than it used to be. Somebody should look after the garden.", "Chibania"),
        new("Bacchus", Easy,
            "Bacchus is a beautiful world of unexpected colors. Its rocks are violet, ocher and green, bent into arches and piled into "
            + "towers, and photographers were here before the geologists.\n\n"
            + "To settle it is not hard. Do as you did on Mars: more air, more warmth, then water. But do not let the ground put you off your "
            + "guard. It has a few ideas of its own."),
        new("Pontus", Medium,
            "The search for liquid water beyond Earth hit the jackpot with Pontus: there is nothing else. One ocean goes around the whole "
            + "planet, so deep that its floor has never been seen, and the waves have had no shore to break on for a billion years.\n\n"
            + "You will start on one of the last islands. Lower the sea, step by step, and the land will come to you."),
        new("Lethe", Hard,
            "Lethe was one of humanity's first successful communities outside the solar system: fifty million people, seas that one could "
            + "swim in, and a famous school of music. Ten years ago, from one day to the next, it stopped answering.\n\n"
            + "The ship that was sent to look found every city standing. The lamps were on and the tables were set. There was nobody there, and "
            + "no sign of a fight, of a flight, or of a grave.\n\n"
            + "Open the cities again with new habitations, and bring settlers who do not scare easily. Then find out what happened. Somebody "
            + "should have left a note."),
        new("Ragnarok", Hard,
            "Ragnarok is a huge world, over three times as wide as the Earth, and there is more metal in its mountains than all of humanity "
            + "has ever dug up. That is the good news, and the brochure ends here.\n\n"
            + "Poison gas covers the ground, and above it the smoke never lifts. Cracks as long as continents glow in the dark and feed both. "
            + "Whoever tames this planet will be rich. So far it has tamed everybody who tried."),
        new("Boreas", Medium,
            "Lingering on the outer edge of its solar system, Boreas gets so little light that noon looks like a full moon at home. It is the "
            + "coldest world that we have tried to settle, and from both poles ice caps reach far down toward the middle.\n\n"
            + "Only the equator is free. Start there and work your way north and south. But the ice that you melt will not just go away: it "
            + "comes down to visit you."),
    ];
}
