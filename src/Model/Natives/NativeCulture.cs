namespace Oravine.Model;

// Saved by number. The names of the species' kinds are also the texts under which they are shown.

public enum NativeSpeciesType { Mammalian, Reptilian, Insectoid, Avian, Unclassifiable, Count }

public enum NativeTechnologyLevel { StoneAge = 1, BronzeAge, IronAge, PreIndustrial, Industrial }

public enum NativeAggressionLevel { Pacifist = -2, Defensive, Neutral, Aggressive, Hyperaggressive }

public enum NativeReligionType { Athiesm, Animism, Polytheism, Monotheism, Philosophy, Shamanism, AncestorWorship, Dualism }

public enum NativeSocialStructure { Patriarchy, Matriarchy, Gerontocracy, Tribalism, Egalitarianism }

public enum NativeGovernmentStructure { Anarchy, Despotism, Monarchy, Republic, Democracy, Commune, Oligarchy, Theocracy, Plutocracy }

public enum NativeMissionType { Stealth, Diplomacy, Conquest, Count }
