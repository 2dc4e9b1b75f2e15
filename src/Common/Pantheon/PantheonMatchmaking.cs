using Brimvale.Common.Players;

namespace Brimvale.Common.Pantheon;

/// <summary>How strong the next opponent should be.</summary>
public interface IPantheonMatchmakingTargetScoreService
{
    /// <summary>In blue stars.</summary>
    long CalculateOpponentTargetScore(string? playerHeroDefinitionId, string opponentHeroDefinitionId);
}

/// <summary>What a match shows of one of its two players.</summary>
public interface IPantheonMatchmakingCustomizationInfo : IPlayerCustomizationInfo
{
    string Name { get; }
    long RankingScore { get; }
    long BlueStarsAmount { get; }
}

/// <summary>The names and faces of a match, the same on all its screens.</summary>
public interface IPantheonMatchmakingCustomizationService
{
    /// <summary>Forgets both players, for a new search.</summary>
    void ResetSessionCustomization();

    IPantheonMatchmakingCustomizationInfo GetLocalPlayerCustomizationInfo();
    IPantheonMatchmakingCustomizationInfo GetBotCustomizationInfo();

    /// <summary>Names the opponent; once named, they stay so until the next search.</summary>
    IPantheonMatchmakingCustomizationInfo CreateBotCustomizationInfo(long targetScore);
}
