using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What both lanes have chosen and not yet bought.</summary>
public sealed record PantheonRevealSkillsPanelData : UIPanelData
{
    public Action? OnClose { get; init; }

    /// <summary>None for a side that saves up.</summary>
    public BuySkillsData? PlayerBuySkillsData { get; init; }

    public BuySkillsData? BotBuySkillsData { get; init; }
    /// <summary>Makes the player's cards, with the services of his lane.</summary>
    public required IInstantiator PlayerInstantiator { get; init; }

    public required IInstantiator BotInstantiator { get; init; }
    public required PantheonPlayerSkills PlayerPantheonPlayerSkills { get; init; }
    public required PantheonPlayerSkills BotPantheonPlayerSkills { get; init; }
    public required IPantheonLaneBattleService PlayerPantheonLaneBattleService { get; init; }
    public required IPantheonLaneBattleService BotPantheonLaneBattleService { get; init; }
}
