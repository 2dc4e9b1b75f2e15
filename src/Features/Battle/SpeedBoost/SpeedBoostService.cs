/*
 * Tells whether the speed boost is unlocked and switched on, and unlocks it when enough chapters
 * are completed. Once all saves are loaded it subscribes to chapter progress and also checks at
 * once, so that progress made in earlier sessions counts. Unlocking does not switch the boost on;
 * that is a separate saved flag.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.SpeedBoost;

namespace Brimvale.Features.SpeedBoost;

public sealed class SpeedBoostService : ISpeedBoostService, IDisposable
{
    readonly SpeedBoostRepository _repository;
    readonly ISpeedBoostConfig _config;
    readonly Lazy<IMainChapterInfoProvider> _chapters;

    public SpeedBoostService(SpeedBoostRepository repository, SpeedBoostConfig config, Lazy<IMainChapterInfoProvider> chapters,
        IDataHandler saves)
    {
        _repository = repository;
        _config = config;
        _chapters = chapters;
        // Not only its own save: the campaign's must be there too.
        saves.WhenAllDataLoaded(FollowProgress);
    }

    public event Action? OnIsSpeedBoostActiveChanged;

    public bool IsUnlocked() => _repository.GetIsUnlocked();

    public void Unlock() => _repository.SetIsUnlocked(true);

    public bool IsActivated() => _repository.GetIsActivated();

    public void SetActivated(bool isActivated)
    {
        _repository.SetIsActivated(isActivated);
        // Comes after the flag is stored, so listeners read the new value; it is raised even if
        // nothing changed.
        OnIsSpeedBoostActiveChanged?.Invoke();
    }

    public ISpeedBoostConfig GetSpeedBoostConfig() => _config;

    public void Dispose()
    {
        // Reading Value would create the provider just to leave it; if it was never created, there
        // is no subscription to remove.
        if (_chapters.IsValueCreated) _chapters.Value.OnTopCompletedChapterChanged -= UnlockIfEarned;
    }

    void FollowProgress()
    {
        _chapters.Value.OnTopCompletedChapterChanged += UnlockIfEarned;
        UnlockIfEarned();
    }

    void UnlockIfEarned()
    {
        // With a setting of 1, completing chapter 1 is enough.
        if (_chapters.Value.GetTopCompletedChapter() >= _config.GetRevampUnlockChapter()) Unlock();
    }
}
