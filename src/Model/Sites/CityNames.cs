using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>What new cities are offered to be called, in English, to be looked up.</summary>
public static class CityNames
{
    public static readonly ImmutableArray<string> Everywhere =
    [
        // People who looked at the stars, flew to them or wrote of them.
        "Gagarin", "Titov", "Leonov", "Komarov", "Shepard", "Glenn", "Grissom", "Armstrong", "Collins", "Cernan", "Resnik",
        "Chawla", "Onizuka", "Ramon", "Belyayev", "Galileo", "Copernicus", "Kepler", "Newton", "Huygens", "Cassini", "Halley",
        "Herschel", "Messier", "Lovelace", "Curie", "Meitner", "Noether", "Einstein", "Hubble", "Leavitt", "Cannon", "Payne",
        "Sagan", "Hawking", "Tsiolkovsky", "Goddard", "Oberth", "Korolev", "Tombaugh", "Hypatia", "Aryabhata", "Alhazen",
        "Ulugh Beg", "Shen Kuo", "Zhang Heng", "Guo Shoujing", "Somerville", "Mendeleev", "Darwin", "Wallace", "Humboldt",
        "Lomonosov", "Ramanujan", "Raman", "Verne", "Wells", "Clarke", "Asimov", "Lem", "Čapek", "Shelley", "Butler", "Le Guin",
        "Bradbury", "Cervantes", "Du Fu",

        // What flew there, and who went along.
        "Vostok", "Soyuz", "Voyager", "Pioneer", "Mariner", "Magellan", "Rosetta", "Philae", "Giotto", "Ulysses", "Juno",
        "Hayabusa", "Kaguya", "Shenzhou", "Tiangong", "Yutu", "Chandrayaan", "Skylab", "Salyut", "Mir", "Sputnik", "Columbia",
        "Challenger", "Discovery", "Endeavour", "Atlantis", "Friendship", "Apollo", "Gemini", "Laika", "Belka", "Strelka",
        "Félicette",

        // Cities of old, and some that nobody has found yet.
        "Uruk", "Babylon", "Nineveh", "Ur", "Eridu", "Persepolis", "Petra", "Palmyra", "Carthage", "Troy", "Mycenae", "Knossos",
        "Thebes", "Memphis", "Alexandria", "Timbuktu", "Axum", "Meroe", "Great Zimbabwe", "Angkor", "Bagan", "Ayutthaya",
        "Taxila", "Nalanda", "Hampi", "Samarkand", "Karakorum", "Dunhuang", "Loulan", "Luoyang", "Heian", "Gyeongju",
        "Teotihuacan", "Tikal", "Palenque", "Cahokia", "Cuzco", "Machu Picchu", "Tiwanaku", "Nan Madol", "Ephesus", "Byzantium",
        "Ravenna", "Syracuse", "Sparta", "Corinth", "Delphi", "Camelot", "Avalon", "Shambhala", "El Dorado", "Ys", "Lyonesse",
        "Utopia", "Arcadia", "Hyperborea", "Penglai", "Kunlun", "Agartha", "Kitezh", "Vineta", "Metropolis", "Neo Tokyo",
        "Neo Seoul", "New Houston", "New Medina", "New Moscow", "New Mumbai", "New Lagos", "New Nairobi", "New Shanghai",
        "New Lima", "New Oslo", "New Geneva", "New Havana", "New Jakarta", "New Quito", "New Cairo", "New Montreal", "New Lisbon",
        "New Tashkent", "New Dakar", "New Manila", "New Sydney", "New Athens",

        // What settlers call a place after the first night.
        "Pacis", "Concordia", "Aurora", "Soleil", "Terra Nova", "Fortuna", "First Landing", "Last Light", "Long Shadow",
        "Windy Ridge", "Dustfall", "Stonebreak", "Coldwater", "Emberfield", "Quiet Harbor", "Dry Creek", "Half Moon",
        "Second Dawn", "High Mesa", "Lantern Bay", "Copper Gate", "Hollow Rock", "Silent Plain", "Salt Crossing", "Iron Orchard",
        "Glass Valley", "Sleeping Giant", "Pilgrim's Rest", "Prospector's Luck", "Tinker's Yard", "Gardener's Hope",
        "Miller's Bend", "Shepherd's Gate", "Lamplighter's Row",

        // Heroes and gods of all peoples.
        "Gilgamesh", "Enkidu", "Prometheus", "Daedalus", "Icarus", "Orpheus", "Odysseus", "Penelope", "Argo", "Pandora", "Anansi",
        "Maui", "Quetzalcoatl", "Inti", "Viracocha", "Pangu", "Nüwa", "Kuafu", "Jingwei", "Houyi", "Amaterasu", "Susanoo",
        "Dangun", "Hanuman", "Garuda", "Rama", "Väinämöinen", "Ilmarinen", "Perun", "Cú Chulainn", "Merlin", "Simurgh", "Rostam",
        "Sinbad",

        // Towns that could lie in many a country, most of them named after light and stars.
        "Hrafnsey", "Bjarkholt", "Skjoldvik", "Ísadalur", "Storhavn", "Kvitnes", "Ålunda", "Tjärnby", "Hvítabær", "Kuusiranta",
        "Hämylä", "Tähtiniemi", "Põhjala", "Sinimäe", "Žvaigždynas", "Saulgrieži", "Baltupė", "Gwiazdowo", "Złotograd", "Hvězdov",
        "Jitřenka", "Csillagvár", "Steliești", "Lunăreni", "Sternfurt", "Grünhöh", "Morgenau", "Sterrendam", "Clairmonde",
        "Beauciel", "Villaluz", "Altosol", "Peñaclara", "Serravento", "Montestella", "Acquachiara", "Asteropoli", "Yıldızova",
        "Gündoğan", "Al-Najmah", "Wadi Nur", "Qasr Hilal", "Setarabad", "Mehrgan", "Kochavit", "Navapura", "Taranagari",
        "Suryagarh", "Vinmeenur", "Ban Dao", "Chiang Sai", "Bình Tinh", "Hà Quang", "Bintangan", "Kota Fajar", "Bituinan",
        "Hoshinomiya", "Akatsukihara", "Shirosato", "Byeolhae", "Xinghe", "Qingyun", "Yunzhou", "Odgarav", "Nyotani", "Mji Mpya",
        "Inkanyezi", "Kokeb", "Kintanana", "Citlalpan", "Tonalco", "Yvyporã", "Ulluriaq", "Whetūroa", "Hōkūlani", "Serenfa",
        "Réaltán", "Izarralde", "Novastelo",
    ];

    private static readonly Dictionary<LMWorldBundle, string[]> OfBundle = new()
    {
        [LMWorldBundle.Jupiter] = ["Amalthea", "Himalia", "Metis", "Thebe", "Marius", "Medicea"],
        [LMWorldBundle.Saturn] = ["Janus", "Mimas", "Phoebe", "Ringwatch"],
        [LMWorldBundle.Neptune] = ["Tridentia"],
        [LMWorldBundle.Dwarf] = ["Haumea", "Quaoar"],
    };

    private static readonly Dictionary<string, string[]> OfWorld = new()
    {
        ["Earth"] = ["Gaia"],
        ["Mercury"] = ["Hermes", "Nabu", "Caloris", "Utarid", "Merkur", "Thoth", "Caduceus", "Twilight Line"],
        ["Venus"] =
        [
            "Aphrodite", "Ariadne", "Astarte", "Atalanta", "Athena", "Boudica", "Cleopatra", "Concord", "Cupid", "Daphne",
            "Demeter", "Dido", "Eros", "Eurydice", "Freja", "Hatshepsut", "Helen", "Hera", "Hesperus", "Hestia", "Hippolyta",
            "Inanna", "Ishtar", "Isis", "Kali", "Lakshmi", "Mulan", "Nefertiti", "Penthesilea", "Phosphorus", "Psyche", "Sappho",
            "Sheba", "Shukra", "Theodora", "Venera", "Vesta", "Victoria", "Zenobia", "Zohra", "Zorya",
        ],
        ["Mars"] =
        [
            "Al-Qahira", "Ares", "Argyre", "Auqakuh", "Bahram", "Bellona", "Candor", "Chryse", "Coprates", "Cydonia", "Gale",
            "Gusev", "Harmakhis", "Hebes", "Hellas", "Her Desher", "Hrad", "Huo Hsing", "Jezero", "Kasei", "Kratos", "Labou",
            "Maja", "Mamers", "Mangala", "Marte", "Mawrth", "Melas", "Nanedi", "Nicosia", "Nirgal", "Olympus", "Ophir",
            "Quirinus", "Remus", "Reull", "Rhea-Silvia", "Romulus", "Samara", "Shalbatana", "Simud", "Syrtis", "Tharsis",
            "Tinjar", "Tiu", "Uzboi", "Zhurong",
        ],
        ["Moon"] =
        [
            "Artemis", "Buwan", "Chandra", "Clavius", "Diana", "Earthrise", "Guanghan", "Hecate", "Khonsu", "Lleuad", "Luna Base",
            "New Berlin", "Selene", "Shackleton", "Tranquility", "Tsukuyomi", "Tycho City",
        ],
        ["Bacchus"] =
        [
            "Ampelos", "Comus", "Dionysus", "Eleutherios", "Liber", "Oenopion", "Papposilenus", "Phthonus", "Semele", "Silenus",
            "Staphylus", "Thoas", "Thyrsus",
        ],
        ["Ragnarok"] =
        [
            "Baldur", "Fenrir", "Freya", "Hati", "Heimdall", "Hel", "Jormungandr", "Lif", "Lifthrasir", "Loki", "Magni", "Odin",
            "Sif", "Skoll", "Thor", "Tyr", "Vafthrudnir", "Valhalla", "Valkyrie",
        ],
        ["Pontus"] =
        [
            "Aether", "Amphitrite", "Ceto", "Eurybia", "Neptune", "Nereus", "Phorcys", "Poseidon", "Telchinia", "Thalassa",
            "Thaumas", "Tomis",
        ],
        ["Lethe"] =
        [
            "Acheron", "Algea", "Amphilogiai", "Androktasiai", "Asphodel", "Cocytus", "Dysnomia", "Elysion", "Erebus", "Horkos",
            "Hysminai", "Limos", "Makhai", "Neikea", "Phlegethon", "Phonoi", "Ponos", "Pseudologoi", "Styx", "Tartarus",
        ],
    };

    /// <summary>Those for every world and those that only suit this one.</summary>
    public static IEnumerable<string> For(string planetName) =>
    [
        .. Everywhere,
        .. OfBundle.GetValueOrDefault(WorldBundles.BundleForPlanet(planetName), []),
        .. OfWorld.GetValueOrDefault(planetName, []),
    ];
}
