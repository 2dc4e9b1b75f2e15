/*
 * Gives the JSON of other players' saves a typed shape, one top-level class for each storage key
 * that the snapshot builder asks for. The field names are the names in the save, so renaming one
 * stops it from being filled. Strings and lists start out empty, so a property absent from the
 * JSON reads as "nothing there" and not as null. Values are kept here as they were sent; the
 * builder and the gear reader apply the limits.
 */
using Brimvale.Common.Gear;
using Newtonsoft.Json;

namespace Brimvale.Features.Pantheon.Opponents;

// The parts of other players' saves from which opponents are made, named as they are there. Nothing else of them is ever read.

abstract class AStrangersDocument
{
    /// <summary>
    /// The name is given explicitly because a C# identifier can't contain a dollar sign.
    /// </summary>
    [JsonProperty("$format")] public int Format = 1;
}

sealed class StrangersHeroes : AStrangersDocument
{
    public List<Hero> Heroes = [];

    public sealed class Hero
    {
        public string Id = "";
        public string DefinitionId = "";
        public int Level;
        public List<Perk> Perks = [];

        /// <summary>
        /// Prefers DefinitionId and falls back to Id when that is empty. The builder uses it both
        /// to drop repeated heroes and to find their definitions, so both steps agree on which hero
        /// an entry means.
        /// </summary>
        public string AnyId => DefinitionId != "" ? DefinitionId : Id;
    }

    public sealed class Perk
    {
        public string PerkId = "";
        public bool IsEquipped;
    }
}

sealed class StrangersGear : AStrangersDocument
{
    public List<Piece> GearItems = [];
    public List<SGradePiece> SGradeItems = [];
    public List<Slot> GearSlots = [];

    public sealed class Piece
    {
        /// <summary>
        /// Holds the same kind of id as DefinitionId in SGradePiece: the gear reader looks both up
        /// by the definition's id.
        /// </summary>
        public string DescriptionId = "";
        public int Rarity;
        public bool IsEquipped;
    }

    public sealed class SGradePiece
    {
        public string DefinitionId = "";
        public int EnchantmentLevel;
        public bool IsEquipped;
    }

    public sealed class Slot
    {
        public GearSlotType SlotType;
        /// <summary>
        /// Applies to whichever piece is worn in this slot, since the pieces themselves have no
        /// level.
        /// </summary>
        public int Level;
    }
}

sealed class StrangersPets : AStrangersDocument
{
    public List<Pet> Pets = [];
    public List<Slot> Slots = [];

    public sealed class Pet
    {
        public string DefinitionId = "";
        public int Level;
        /// <summary>
        /// Only whether it is above 0 matters to the builder.
        /// </summary>
        public int State;
    }

    public sealed class Slot
    {
        public int SlotIndex;
        public string EquippedPetDefinitionId = "";
    }
}

sealed class StrangersPetBuilds : AStrangersDocument
{
    public List<Build> PetBuilds = [];

    public sealed class Build
    {
        public string PetDefinitionId = "";
        public List<Slot> CurrentBuildSlots = [];
    }

    public sealed class Slot
    {
        public int BuildSlotIndex;
        public string EquippedBuildStatId = "";
        public string EquippedBuildStatGradeId = "";
        public float EquippedBuildStatPercentile;
    }
}

sealed class StrangersCards : AStrangersDocument
{
    public List<Slot> HeroSelectedCardSlots = [];

    public sealed class Slot
    {
        /// <summary>
        /// The slots of all heroes share one list, so a slot is identified by HeroId together with
        /// SlotIndex. The builder drops entries without a hero.
        /// </summary>
        public string HeroId = "";
        public int SlotIndex;
        public string EquippedCardDefinitionId = "";
    }
}

sealed class StrangersTroops : AStrangersDocument
{
    public List<Troop> Units = [];
    public List<Slot> Slots = [];

    public sealed class Troop
    {
        public string DefinitionId = "";
        public List<CharmSlot> ModifierSlots = [];
    }

    public sealed class CharmSlot
    {
        public int SlotIndex;
        public int Level;
        public int State;
        /// <summary>
        /// Checked against the charms that this game's slot offers, not against the Modifiers list
        /// below.
        /// </summary>
        public string EquippedModifierDefinitionId = "";
        public List<Charm> Modifiers = [];
    }

    public sealed class Charm
    {
        public string DefinitionId = "";
        public int State;
    }

    public sealed class Slot
    {
        /// <summary>
        /// The id of the slot, not of the troop in it. Troop slots are matched by this id, whereas
        /// pet and charm slots go by index.
        /// </summary>
        public string DefinitionId = "";
        public string EquippedUnitDefinitionId = "";
    }
}
