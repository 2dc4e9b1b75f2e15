using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Pets;

/// <summary>What all pets of one rarity share: their looks, what they give the hero, their prices and their chances.</summary>
public interface IPetRarityDefinition : IDefinitionIdProvider
{
    Color Color { get; }

    /// <summary>The drawing behind a portrait.</summary>
    string BackgroundPortraitMaterial { get; }

    string LabelIcon { get; }
    string TileBackground { get; }
    StringWithTranslation Name { get; }

    /// <summary>1 for the commonest.</summary>
    int Value { get; }

    MetaStatsBonus BasicStatsBonus { get; }

    /// <summary>0.1 adds a tenth of the basic stats with each level.</summary>
    float BasicStatsBonusPerLevel { get; }

    IReadOnlyList<MetaStatsBonus> PassiveBonuses { get; }

    int GetFoodAmountForNextLevel(int currentLevel);
    int GetCopiesAmountForNextLevel(int currentLevel);

    /// <summary>In per cent.</summary>
    float GetSummonChanceForSummonLevel(int currentLevel);

    /// <summary>Only every fifth level has one.</summary>
    MetaStatsBonus? GetPassiveBonusForLevel(int currentLevel);
}

public sealed class PetRarityDefinition : ScriptableObjectWithId, IPetRarityDefinition
{
    public const int LevelsPerPassive = 5;

    const int LastPassiveLevel = 100;

    Color _color;
    string _backgroundPortraitMaterial = "";
    string _labelIcon = "";
    string _tileBackground = "";
    StringWithTranslation _name = StringWithTranslation.Empty;
    int _value;
    MetaStatsBonus _basicStatsBonus = new();
    float _basicStatsBonusPerLevel = 0.1f;
    List<int> _foodAmountForNextLevel = [1, 3, 5, 10, 15, 25, 40, 60, 80, 100, 120, 140, 160, 180, 200];

    /// <summary>What each level beyond the list costs more than the one before.</summary>
    int _linearExtraFoodAmount = 30;

    int _foodAmountMultiplicator;

    /// <summary>The last entry holds for all later levels.</summary>
    List<int> _copiesAmountForNextLevel = [];

    List<float> _summonChanceForSummonLevel = [];

    /// <summary>They take turns.</summary>
    List<MetaStatsBonus> _passiveBonus = [];

    public Color Color => _color;
    public string BackgroundPortraitMaterial => _backgroundPortraitMaterial;
    public string LabelIcon => _labelIcon;
    public string TileBackground => _tileBackground;
    public StringWithTranslation Name => _name;
    public int Value => _value;
    public MetaStatsBonus BasicStatsBonus => _basicStatsBonus;
    public float BasicStatsBonusPerLevel => _basicStatsBonusPerLevel;
    public IReadOnlyList<MetaStatsBonus> PassiveBonuses => _passiveBonus;

    public int GetFoodAmountForNextLevel(int currentLevel)
    {
        var listed = Math.Min(currentLevel, _foodAmountForNextLevel.Count);
        return (_foodAmountForNextLevel[listed - 1] + (currentLevel - listed) * _linearExtraFoodAmount) * _foodAmountMultiplicator;
    }

    public int GetCopiesAmountForNextLevel(int currentLevel) =>
        _copiesAmountForNextLevel[Math.Min(currentLevel, _copiesAmountForNextLevel.Count) - 1];

    public float GetSummonChanceForSummonLevel(int currentLevel) => _summonChanceForSummonLevel[currentLevel - 1];

    public MetaStatsBonus? GetPassiveBonusForLevel(int currentLevel)
    {
        if (currentLevel < LevelsPerPassive || currentLevel % LevelsPerPassive != 0 || _passiveBonus.Count == 0) return null;
        return _passiveBonus[currentLevel == LastPassiveLevel ? 0 : (currentLevel / LevelsPerPassive - 1) % _passiveBonus.Count];
    }

    protected override void OnLoaded()
    {
        if (_copiesAmountForNextLevel.Count == 0) throw new FormatException("_copiesAmountForNextLevel needs an entry.");
        if (_foodAmountMultiplicator < 1 || _foodAmountForNextLevel.DefaultIfEmpty().Min() < 1)
        {
            throw new FormatException("Every level must cost some food.");
        }
    }
}
