using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Pantheon;

/// <summary>When the league's opponent likes a hex card.</summary>
public abstract class PantheonAiPickingCondition : Definition
{
    public abstract bool IsMet(PantheonAiPickingContext context);
}

/// <summary>A match as the side sees it that is choosing a card: that side is the "player".</summary>
public readonly record struct PantheonAiPickingContext(int PlayerEnergy, int OpponentEnergy, int WaveNumber, bool IsBotLane,
    RuntimeStatsContainer PlayerStatsContainer, IReadOnlyList<string> PlayerActivatedCardIds,
    RuntimeStatsContainer OpponentStatsContainer, IReadOnlyList<string> OpponentActivatedCardIds)
{
    /// <summary>The same moment as the other side sees it.</summary>
    public PantheonAiPickingContext Mirrored => new(OpponentEnergy, PlayerEnergy, WaveNumber, !IsBotLane, OpponentStatsContainer,
        OpponentActivatedCardIds, PlayerStatsContainer, PlayerActivatedCardIds);
}

public enum EConditionOperatorType { All = 0, Any = 1 }
