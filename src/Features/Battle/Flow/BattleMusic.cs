using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Which piece belongs to which moment of a battle.</summary>
public sealed class BattleMusic(IMusicService music, IAudioService audio, AudioHolder sounds, IMainChaptersBattleService battle,
    UnitsContainer units)
{
    bool _hasBossArrived;

    // The raid's boss comes without an introduction, also for a visit between other waves.
    bool IsBossHere => _hasBossArrived || units.EnemyUnits.Exists(enemy => enemy.GetAttackable().IsBoss);

    public void Begin(bool isResumed)
    {
        if (!isResumed) audio.PlaySfx("chapter-start");
        PlayFight();
    }

    public void PlayFight() => Play(IsBossHere ? sounds.BossMusic : battle.GetChapterDefinition().GetFightMusic());

    /// <summary>One piece lasts through the board and the choice of cards that follows it.</summary>
    public void PlayBoardAndCards() => Play(sounds.SelectingSkillMusic);

    /// <summary>Makes room for the boss's stinger; the fights that follow have his music.</summary>
    public void HushForBoss()
    {
        _hasBossArrived = true;
        music.PauseMusic(true);
    }

    public void EndInVictory() => End(sounds.WinSound);

    public void EndInDefeat() => End(sounds.LoseSound);

    void Play(string piece)
    {
        music.PlayMusicAsync(piece).LogFailure();
        music.PauseMusic(false);
    }

    void End(string stinger)
    {
        music.PauseMusic(true);
        audio.PlaySfx(stinger);
    }
}
