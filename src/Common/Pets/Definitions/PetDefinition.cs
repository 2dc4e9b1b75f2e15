/*
 * Describes one pet: its names, drawing, templates, rarity and skill. OnLoaded checks that these
 * are all set, and the getters then hand them out as they are, without checks of their own. What
 * depends on a level is worked out by the rarity and skill definitions that the pet refers to.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Units;

namespace Brimvale.Common.Pets;

public interface IPetDefinition : IDefinitionIdProvider, IDisplayableUnitDefinition
{
    int StartLevel { get; }
    int MaxLevel { get; }

    /// <summary>The pet in battle.</summary>
    Template? GetPetPrefabReference();

    /// <summary>The pet in the tree house.</summary>
    Template? GetPetWanderingPrefabReference();

    /// <summary>The same in every language: for reports.</summary>
    string GetName();

    /// <summary>The key of the name that players read.</summary>
    string GetNameKey();

    IDefinitionIdProvider GetPetIdScriptableObject();

    /// <summary>The drawing of the whole figure.</summary>
    string GetIcon();

    IPetRarityDefinition GetRarityDefinition();
    IPetSkillDefinition GetSkill();

    /// <summary>It belongs to the story, and is never part of the collection.</summary>
    bool IsPetActor();
}

public sealed class PetDefinition : ScriptableObjectWithId, IPetDefinition
{
    string _name = "";
    string _nameKey = "";
    string _icon = "";
    Template? _petPrefabRef;
    Template? _petWanderingPrefabRef;
    PetRarityDefinition _rarityDefinition;
    PetSkillDefinition _petSkillDefinition;
    bool _petActor;

    public int StartLevel => 1;
    /// <summary>
    /// The same for every pet. PetRarityDefinition has its own constant of 100 for the last passive
    /// level, which has to be kept in step with this one.
    /// </summary>
    public int MaxLevel => 100;

    public Template? GetPetPrefabReference() => _petPrefabRef;
    public Template? GetPetWanderingPrefabReference() => _petWanderingPrefabRef;
    public string GetName() => _name;
    public string GetNameKey() => _nameKey;
    public IDefinitionIdProvider GetPetIdScriptableObject() => this;
    public string GetIcon() => _icon;
    public IPetRarityDefinition GetRarityDefinition() => _rarityDefinition;
    public IPetSkillDefinition GetSkill() => _petSkillDefinition;
    public bool IsPetActor() => _petActor;
    /// <summary>
    /// The prefix makes this differ from the plain Id: a pet with Id "7" gives "pet_7", so it can't
    /// be used where the definition's Id is expected.
    /// </summary>
    public string GetDisplayUnitDefinitionId() => "pet_" + Id;
    public string GetDisplayUnitDrawing() => _icon;
    /// <summary>
    /// This is the name used for reports, not the key from GetNameKey.
    /// </summary>
    public string GetDisplayUnitName() => _name;

    /// <summary>
    /// Actors are held to the same rules as other pets, since _petActor isn't looked at here.
    /// </summary>
    protected override void OnLoaded()
    {
        if (_rarityDefinition == null || _petSkillDefinition == null) throw new FormatException("A pet needs a rarity and a skill.");
        if (_name == "" || _nameKey == "" || _icon == "") throw new FormatException("A pet needs a _name, a _nameKey and an _icon.");
        // The getters' types allow null, but a definition that has passed this check has both
        // templates.
        if (_petPrefabRef == null || _petWanderingPrefabRef == null)
            throw new FormatException("A pet needs a _petPrefabRef for battle and a _petWanderingPrefabRef for the tree house.");
    }
}
