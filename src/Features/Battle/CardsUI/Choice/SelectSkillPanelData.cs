/*
 * Adds to the common card choice data what the panel between waves reads: two switches and two
 * chances, fixed at creation.
 */
namespace Brimvale.Features.Battle.CardsUI;

public sealed record SelectSkillPanelData : CardChoicePanelData
{
    public bool CanRerollForRewardedVideo { get; init; }
    public bool IsExtraSkillSelection { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float ChanceToGetSkillForFree { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float ChanceToPickAllSkillsWhenPickingOne { get; init; }
}
