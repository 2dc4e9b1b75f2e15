namespace Brimvale.Common.Players;

/// <summary>What is counted of the player's way through the game.</summary>
public interface IPlayerStatisticService
{
    /// <param name="chapterIndex">Counted from 0.</param>
    int GetLoseCountOnChapter(int chapterIndex);
}
