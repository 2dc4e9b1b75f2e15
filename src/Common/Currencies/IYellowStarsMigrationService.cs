namespace Brimvale.Common.Currencies;

/// <summary>Counts the yellow stars that the player's progress is worth, for saves from before there were any.</summary>
public interface IYellowStarsMigrationService
{
    /// <summary>Cards, gear, heroes and pets have been loaded.</summary>
    bool IsReady { get; }

    int CalculateTotalYellowStars();
}
