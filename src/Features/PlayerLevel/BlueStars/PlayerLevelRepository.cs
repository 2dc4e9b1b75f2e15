/*
 * Exposes the saved level progress as properties whose setters go through Change; telling
 * listeners about new values is left to PlayerLevelService.
 */
namespace Brimvale.Features.BlueStars;

public sealed class PlayerLevelRepository(IDataHandler handler, PlayerLevelData data) : DataRepository<PlayerLevelData>(handler, data)
{
    public int CurrentLevel { get => _data.CurrentLevel; set => Change(ref _data.CurrentLevel, value); }
    public int LastLevelSeen { get => _data.LastSeenLevel; set => Change(ref _data.LastSeenLevel, value); }
    public int OpenedRewards { get => _data.OpenedRewards; set => Change(ref _data.OpenedRewards, value); }
    public bool HasShownOnboarding { get => _data.HasShownOnboarding; set => Change(ref _data.HasShownOnboarding, value); }
}
