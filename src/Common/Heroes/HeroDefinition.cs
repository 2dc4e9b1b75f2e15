/*
 * Describes one hero as fixed data: texts, stats, price, pictures and perks, without anything
 * about the player's progress. Most getters return a field as it is; the others choose between the
 * classic and the new decks, or fall back to another picture when one is missing. OnLoaded sorts
 * the talent tree and rejects clashing nodes, so it has to run before the tree is read. Callers
 * pass the deck mode in, because the definition doesn't know which one is in use.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.Units;
using Brimvale.Common.Utilities;

namespace Brimvale.Common.Heroes;

public sealed class HeroDefinition : ScriptableObjectWithId, IHeroDefinition
{
    string _name = "";
    string _nameKey = "";
    bool _isUnlockedByDefault;

    StringWithTranslation _heroBackstory = StringWithTranslation.Empty;
    StringWithTranslation _heroAttackDescription = StringWithTranslation.Empty;
    StringWithTranslation _heroAttackShortDescription = StringWithTranslation.Empty;
    StringWithTranslation _heroQuote = StringWithTranslation.Empty;
    StringWithTranslation _heroMiniDescription = StringWithTranslation.Empty;

    BaseStats _baseStatsRevamp = new();

    /// <summary>Used with the new decks, if it lists any stat.</summary>
    BaseStats _baseStatsDeckbuilding = new();

    HeroStatsPerPower _heroStatsPerPower = new();

    /// <summary>The store sells this hero only until the date below.</summary>
    bool _hasPurchaseInDollarsExpirationDate;
    UDateTime _purchaseInDollarsExpirationDate;

    int _diamondsValue;
    EAnalyticsPlacementType _unlockPlacementType = EAnalyticsPlacementType.hero_purchase;
    bool _canShowDeckUI;
    bool _useDeckBuilder;

    /// <summary>The animated drawing of the hero's body; it also stands in for every picture below that is left out.</summary>
    string _drawing = "";
    string? _previewIcon;
    string? _previewImage;
    string? _chibiPreviewImage;
    string? _previewIconHead;
    string? _illustrationReference;
    /// <summary>
    /// Has a default of its own, so the drawing doesn't stand in for this one.
    /// </summary>
    string _heroAttackIcon = "attack";

    HeroCardColorSchemeDefinition _heroCardColorSchemeDefinition = new();
    HeroColorSchemeDefinition _heroColorSchemeDefinition = new();

    /// <summary>The unit that fights.</summary>
    Template _heroPrefabReference;
    Template? _positionIllustrationPrefabReference;
    Template? _backgroundUIPrefabReference;

    List<HeroTalentDefinition> _talents = [];
    List<HeroSkillDefinition> _skills = [];

    /// <summary>The permanent cards with the classic decks; those for the new decks follow.</summary>
    List<PermaCardDefinition> _permaCardsUpgradeAB = [];
    /// <summary>
    /// Nothing falls back from this list to the classic one: left empty, the hero has no permanent
    /// cards with the new decks.
    /// </summary>
    List<PermaCardDefinition> _permaCardNewDecksAB = [];
    List<HeroBonusDefinition> _heroBonuses = [];
    List<UltimateCardDefinition> _ultimateSkills = [];
    List<AHeroTreePerkDefinition> _treePerks = [];

    public string GetName() => _name;
    public string GetNameKey() => _nameKey;
    public bool IsUnlockedByDefault() => _isUnlockedByDefault;
    public StringWithTranslation GetHeroBackstory() => _heroBackstory;
    public StringWithTranslation GetHeroAttackDescription() => _heroAttackDescription;
    public StringWithTranslation GetDescription() => _heroAttackShortDescription;
    public StringWithTranslation GetHeroMiniDescription() => _heroMiniDescription;
    public StringWithTranslation GetHeroQuote() => _heroQuote;

    public HeroStatsPerPower GetHeroStatsPerPower() => _heroStatsPerPower;

    /// <summary>
    /// Falls back as a whole, not stat by stat: one stat listed for the new decks is enough to put
    /// the other set out of use, while an empty list leaves the classic stats in force in both
    /// modes.
    /// </summary>
    public BaseStats GetBaseStats(bool deckbuilding) =>
        deckbuilding && _baseStatsDeckbuilding.Stats.Count > 0 ? _baseStatsDeckbuilding : _baseStatsRevamp;

    /// <summary>
    /// A hero who is unlocked by default has no need of a purchase, so his date doesn't count even
    /// if the flag is set.
    /// </summary>
    public bool HasPurchaseInDollarsExpirationDate() => _hasPurchaseInDollarsExpirationDate && !_isUnlockedByDefault;
    /// <summary>
    /// Returned whatever the flag says, so ask HasPurchaseInDollarsExpirationDate first.
    /// </summary>
    public DateTime GetPurchaseInDollarsExpirationDate() => _purchaseInDollarsExpirationDate;
    public int GetDiamondsValue() => _diamondsValue;
    public EAnalyticsPlacementType GetUnlockPlacementType() => _unlockPlacementType;
    public bool CanShowDeckUI() => _canShowDeckUI;
    public bool UseDeckBuilder() => _useDeckBuilder;

    public string GetPreviewIcon() => _previewIcon ?? _drawing;
    /// <summary>
    /// Falls back in two steps: its own picture, then the preview icon, then the drawing. With only
    /// _previewIcon set, this gives the icon and GetIllustration gives the drawing. Only null
    /// counts as left out; an empty name is returned as it is.
    /// </summary>
    public string GetPreviewImage() => _previewImage ?? GetPreviewIcon();
    public string GetChibiPreviewImage() => _chibiPreviewImage ?? GetPreviewIcon();
    public string GetPreviewIconHead() => _previewIconHead ?? GetPreviewIcon();
    public string GetIllustration() => _illustrationReference ?? _drawing;
    public string GetHeroAttackIcon() => _heroAttackIcon;
    public IHeroCardColorSchemeDefinition GetHeroCardColorSchemeDefinition() => _heroCardColorSchemeDefinition;
    public IHeroColorSchemeDefinition GetHeroColorSchemeDefinition() => _heroColorSchemeDefinition;
    public Template? GetBackgroundUIPrefab() => _backgroundUIPrefabReference;
    public Template? GetHeroIllustrationPrefab() => _positionIllustrationPrefabReference;

    /// <summary>
    /// The prefix sets this apart from the definition's own Id: "x" becomes "hero_x".
    /// </summary>
    public string GetDisplayUnitDefinitionId() => $"hero_{Id}";
    public string GetDisplayUnitName() => _name;
    public string GetDisplayUnitDrawing() => _drawing;
    public Template GetUnitPrefab() => _heroPrefabReference;

    /// <summary>
    /// This and the next four getters build a new list at each call, so a caller may sort or trim
    /// it without touching the definition. The perks in it are shared.
    /// </summary>
    public List<IHeroTalentDefinition> GetTalents() => [.. _talents];
    public List<IHeroSkillDefinition> GetSkills() => [.. _skills];
    public List<IPermaCardDefinition> GetPermaCards(bool deckbuilding) => [.. deckbuilding ? _permaCardNewDecksAB : _permaCardsUpgradeAB];
    public List<IHeroBonusDefinition> GetBonuses() => [.. _heroBonuses];
    public List<IUltimateCardDefinition> GetUltimateSkills() => [.. _ultimateSkills];
    /// <summary>
    /// The list itself, without a copy, in the order that OnLoaded gave it.
    /// </summary>
    public IReadOnlyList<IHeroTreePerkDefinition> GetTreePerks() => _treePerks;

    protected override void OnLoaded()
    {
        // The sort is stable, so nodes of the same level keep their order from the data.
        _treePerks = [.. _treePerks.OrderBy(perk => perk.Level)];
        foreach (var (index, first) in _treePerks.Index())
        {
            // Compares each node only with those after it, which covers every pair once: for A, B
            // and C these are AB, AC and BC.
            if (_treePerks.Skip(index + 1).FirstOrDefault(other => Collide(first, other)) is not { } second) continue;
            // Two nodes with the same id end here too, and the message then shows that id twice.
            throw new InvalidDataException($"TreePerks: Duplicate Slot Unlock {first.Id} & {second.Id}");
        }
    }

    /// <summary>
    /// An id may occur once in the whole tree, and a level may open one card slot. Two
    /// CardSlotUnlock nodes at level 5 collide; a CardSlotUnlock and a Talent at level 5 don't.
    /// </summary>
    static bool Collide(AHeroTreePerkDefinition first, AHeroTreePerkDefinition second) => first.Id == second.Id
        || (first.Level == second.Level && first.TreePerkType == TreePerkType.CardSlotUnlock && second.TreePerkType == first.TreePerkType);
}
