/*
 * Describes the modifiers that units can carry and the slots that hold them. A modifier definition
 * holds the name, icon and stat change; the progression type refers to it and adds a value per
 * level, an unlock price and the league from which it can be unlocked. A slot has its own unlock
 * and upgrade prices.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitModifierDefinition : ScriptableObjectWithId, IPantheonUnitModifierDefinition
{
    StringWithTranslation _name = StringWithTranslation.Empty;
    string _icon = "";
    SerializableMetaStatModifier _modifier = new();

    public StringWithTranslation Name => _name;
    public string Icon => _icon;
    public SerializableMetaStatModifier Modifier => _modifier;
}

public sealed class PantheonUnitModifierWithProgressionDefinition : IPantheonUnitModifierWithProgressionDefinition
{
    PantheonUnitModifierDefinition _modifierDefinition;
    List<int> _perLevelModifierValues = [];
    EPantheonLeagueType _leagueToBecomeUnlockableAt;
    int _unlockPrice = 100;

    public IPantheonUnitModifierDefinition ModifierDefinition => _modifierDefinition;
    public IReadOnlyList<int> PerLevelModifierValues => _perLevelModifierValues;
    public EPantheonLeagueType LeagueToBecomeUnlockableAt => _leagueToBecomeUnlockableAt;
    public int UnlockPrice => _unlockPrice;
}

public sealed class PantheonUnitModifierSlotDefinition : IPantheonUnitModifierSlotDefinition
{
    bool _isUnlockedByDefault;
    int _unlockPrice = 1;

    /// <summary>Entry n is the price from level n to the next. The first and the last are never paid.</summary>
    int[] _upgradePrice = [0, 100, 200, 500, 1500];

    public bool IsUnlockedByDefault => _isUnlockedByDefault;
    public int UnlockPrice => _unlockPrice;
    /// <summary>
    /// Follows from the length of the price list: five entries give level 4 as the highest, so
    /// adding a price also adds a level.
    /// </summary>
    public int MaxLevel => _upgradePrice.Length - 1;

    /// <summary>
    /// With the prices above, level 1 costs 100 to leave and level 3 costs 500. A level below 0 or
    /// above MaxLevel throws.
    /// </summary>
    public int UpgradePriceForLevel(int currentLevel) => _upgradePrice[currentLevel];
}
