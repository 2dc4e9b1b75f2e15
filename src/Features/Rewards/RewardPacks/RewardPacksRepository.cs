/*
 * Reads and updates the pack count and the three drop streaks in RewardPacksData. Each Register
 * method works out the new streak from the stored one, writes it and saves at once.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.RewardPacks;

public sealed class RewardPacksRepository(IDataHandler handler, RewardPacksData data) : DataRepository<RewardPacksData>(handler, data)
{
    public int GetTotalOpenedRewardPacks() => _data.TotalOpenedPacks;
    public void SetTotalOpenedRewardPacks(int amount) => Change(ref _data.TotalOpenedPacks, amount);
    public int GetCardDropStreak(bool isUnique) => isUnique ? _data.UniqueCardDropStreak : _data.CommonCardDropStreak;
    /// <summary>
    /// Only the latest color has a streak, so any other id reads as 0.
    /// </summary>
    public int GetDropStreakPerColor(string colorId) => _data.CurrentColorStreakID == colorId ? _data.CurrentColorStreak : 0;
    public int GetDropStreakPerHero(string heroId) => _data.CurrentHeroStreakID == heroId ? _data.CurrentHeroStreak : 0;

    public void RegisterRarityDrop(bool isUnique)
    {
        // Read before the other kind is cleared: after two common cards, a unique one leaves
        // unique at 1 and common at 0.
        var streak = GetCardDropStreak(isUnique) + 1;
        (_data.UniqueCardDropStreak, _data.CommonCardDropStreak) = isUnique ? (streak, 0) : (0, streak);
        Save();
    }

    /// <summary>
    /// The old streak is read before the id is replaced. The same color goes from 2 to 3, another
    /// starts at 1.
    /// </summary>
    public void RegisterColorDrop(string colorId)
    {
        (_data.CurrentColorStreak, _data.CurrentColorStreakID) = (GetDropStreakPerColor(colorId) + 1, colorId);
        Save();
    }

    public void RegisterHeroDrop(string heroId)
    {
        (_data.CurrentHeroStreak, _data.CurrentHeroStreakID) = (GetDropStreakPerHero(heroId) + 1, heroId);
        Save();
    }
}
