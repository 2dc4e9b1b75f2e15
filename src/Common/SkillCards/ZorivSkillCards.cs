using Brimvale.Common.Localization;

namespace Brimvale.Common.SkillCards;

/// <summary>A card whose text holds no numbers.</summary>
public abstract class DescribedSkillCard : SkillBase
{
    public StringWithTranslation description = StringWithTranslation.Empty;

    public override string GetBaseDescription(ILocalizationService? localizationService, int starLevel) =>
        localizationService?.GetTranslation(description) ?? description.DefaultValue;
}

/// <summary>Three of Zoriv's skeletons become a big one in his next turn.</summary>
public sealed class ZorivMergeInToBigSkeletonSkillCard : DescribedSkillCard;

/// <summary>Can be shown but not played: no battle behaviour belongs to it.</summary>
public sealed class ZorivReviveSkeletonSkillCard : DescribedSkillCard;
