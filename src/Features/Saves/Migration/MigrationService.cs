/*
 * Passes the calls of IMigrationService on to the repository and keeps no state of its own. The
 * conversion fills it, and the panel reads it.
 */
using Brimvale.Common.Migration;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Migration;

public sealed class MigrationService(MigrationConfig config, MigrationRepository repository) : IMigrationService
{
    public IMigrationConfig Config => config;

    public bool IsLoaded() => repository.IsLoaded();
    public void AddReward(IReward reward) => repository.AddReward(reward);
    public List<IReward> GetUnclaimedRewards() => repository.GetRewards();
    public void AddHero(string heroId) => repository.AddHero(heroId);
    public List<string> GetUnclaimedHeroes() => repository.GetHeroes();
    public void SetDiamonds(int amount) => repository.SetDiamonds(amount);
    public int GetDiamonds() => repository.GetDiamonds();

    /// <summary>
    /// Empties the heroes as well, and ClearRewards also sets the diamonds to 0. Nothing is granted
    /// or taken away here.
    /// </summary>
    public void ClearUnclaimedRewards()
    {
        repository.ClearHeroes();
        repository.ClearRewards();
    }
}
