/*
 * Reads and changes the MigrationData document. The lists are handed out as they are stored, not
 * as copies, so one fetched before a clearing is empty after it.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Migration;

public sealed class MigrationRepository(IDataHandler handler, MigrationData data) : DataRepository<MigrationData>(handler, data)
{
    public List<IReward> GetRewards() => _data.Rewards;
    public List<string> GetHeroes() => _data.Heroes;
    public int GetDiamonds() => _data.Diamonds;
    public void SetDiamonds(int amount) => Change(ref _data.Diamonds, amount);

    public void AddReward(IReward reward)
    {
        _data.Rewards.Add(reward);
        Save();
    }

    public void AddHero(string heroId)
    {
        // A hero is listed once, however often it is added; rewards may repeat.
        if (_data.Heroes.Contains(heroId)) return;
        _data.Heroes.Add(heroId);
        Save();
    }

    public void ClearRewards()
    {
        _data.Rewards.Clear();
        _data.Diamonds = 0;
        Save();
    }

    public void ClearHeroes()
    {
        _data.Heroes.Clear();
        Save();
    }
}
