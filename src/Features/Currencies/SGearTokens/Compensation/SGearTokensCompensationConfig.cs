/*
 * Holds the texts of the compensation letter and turns a player's chapter into a number of tokens.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensCompensationConfig : Definition
{
    /// <summary>By rising chapter.</summary>
    List<CompensationTier> _compensationTiers = [];

    public int MinChapterForCompensation { get; init; } = 60;
    public StringWithTranslation Title { get; init; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine1 { get; init; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine2 { get; init; } = StringWithTranslation.Empty;
    public StringWithTranslation MessageLine3 { get; init; } = StringWithTranslation.Empty;

    /// <summary>
    /// FindLast picks the highest tier reached, which relies on the rising order. With tiers at 60
    /// and 80, chapter 75 gets the tier of 60; no matching tier gives 0.
    /// </summary>
    public int CalculateCompensation(int chapter) =>
        chapter < MinChapterForCompensation ? 0 : _compensationTiers.FindLast(tier => tier.MinChapter <= chapter)?.TokenAmount ?? 0;
}

public sealed class CompensationTier
{
    public int MinChapter;
    public int TokenAmount;
}
