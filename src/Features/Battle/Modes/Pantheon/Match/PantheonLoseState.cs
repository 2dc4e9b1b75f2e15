using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The player has fallen first, and nothing follows but the result.</summary>
public sealed class PantheonLoseState(IPantheonBattleLevelBehaviour battle, IGameSpeedHandler speed, IMusicService music,
    IAudioService audio, AudioHolder sounds) : PantheonMatchState(battle)
{
    public override void OnEnter()
    {
        speed.SetSpeedMode(SpeedMode.Other);
        music.PauseMusic(true);
        audio.PlaySfx(sounds.LoseSound);
    }
}
