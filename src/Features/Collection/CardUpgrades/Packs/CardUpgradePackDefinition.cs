/*
 * Describes the bundles: one definition holds a bundle's name, icon and the terms of a free one,
 * and the provider lists them all for the bundle service.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackDefinition : ScriptableObjectWithId, ICardUpgradePackDefinition
{
    StringWithTranslation _name = StringWithTranslation.Empty;
    string _icon = "";
    bool _isFree;

    /// <summary>A free bundle comes back after so many purchases of others; with 0, every day.</summary>
    int _otherPacksPurchasesNeeded;

    /// <summary>
    /// Gives the translation key, not the translated text, so whoever shows it must translate it
    /// first.
    /// </summary>
    public string GetName() => _name.Key;
    public string GetIcon() => _icon;
    public bool IsFree() => _isFree;
    public int OtherPacksPurchasesNeeded() => _otherPacksPurchasesNeeded;
}

public sealed class CardUpgradePackDefinitionProvider : Definition
{
    List<CardUpgradePackDefinition> _packDefinitions = [];

    /// <summary>
    /// The order of this list carries through to the shelf, which takes the first fitting bundle.
    /// </summary>
    public IReadOnlyList<ICardUpgradePackDefinition> GetPackDefinitions() => _packDefinitions;
}
