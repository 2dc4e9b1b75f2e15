/*
 * Holds which cards were bought or offered, and at which wave index. The copy constructors
 * duplicate the id list, so changing one record's cards leaves its copy as it was.
 */
namespace Brimvale.Common.Battle;

/// <summary>The cards bought after one wave.</summary>
public sealed class SkillCardPurchaseData
{
    public List<string> CardIds = [];
    public int WaveIndex;

    /// <summary>
    /// Declared because the copy constructor suppresses the implicit one.
    /// </summary>
    public SkillCardPurchaseData() { }
    public SkillCardPurchaseData(SkillCardPurchaseData other) => (CardIds, WaveIndex) = ([.. other.CardIds], other.WaveIndex);
}

/// <summary>The cards of one take-all offer.</summary>
public sealed class TakeAllData
{
    public List<string> CardIds = [];
    public string TakeAllType = "";
    public int WaveIndex;

    public TakeAllData() { }
    public TakeAllData(TakeAllData other) => (CardIds, TakeAllType, WaveIndex) = ([.. other.CardIds], other.TakeAllType, other.WaveIndex);
}
