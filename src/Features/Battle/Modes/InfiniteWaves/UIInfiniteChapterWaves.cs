/*
 * Shows the next prize beside the wave number and celebrates when it is earned. UpdateRewardPanel
 * picks and draws the prize at the start and at each new wave, and keeps it in _shown.
 * TryAnimateCurrentReward ticks off that same prize when the heroes set off, so it has to run
 * before the panel moves on to the following one.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>Beside the wave's number: the next prize of the road. It glows in the wave that earns it, and is ticked off after it.</summary>
public sealed class UIInfiniteChapterWaves : Component
{
    SceneObject _area, _glow, _check;
    UIRewardDisplay _nextReward;
    Image _leagueRewardImage;
    Text _waveText;
    string _effect = "reward-sparks", _leagueEffect = "waves-promotion";
    string _rewardSound = "claim-burst", _leagueChangeSound = "waves-promotion";

    IInfiniteWavesBattleService _battle;
    IInfiniteWavesService _waves;
    InfiniteWavesConfig _config;
    IAudioService _audio;
    IHapticService _haptics;
    /// <summary>
    /// Null before the first update and once the road has no prize left.
    /// </summary>
    RoadmapReward? _shown;

    void Construct(IInfiniteWavesBattleService battle, IInfiniteWavesService waves, InfiniteWavesConfig config, IAudioService audio,
        IHapticService haptics) => (_battle, _waves, _config, _audio, _haptics) = (battle, waves, config, audio, haptics);

    protected override void OnEnabled()
    {
        _battle.OnRunningStarted += TryAnimateCurrentReward;
        _battle.OnNextWaveReached += UpdateRewardPanel;
    }

    protected override void OnStarted() => UpdateRewardPanel();

    protected override void OnDisabled()
    {
        _battle.OnRunningStarted -= TryAnimateCurrentReward;
        _battle.OnNextWaveReached -= UpdateRewardPanel;
    }

    void UpdateRewardPanel()
    {
        var next = _waves.GetNextReward(_battle.GetWaveIndex());
        _area.SetActive(next != null);
        // Prizes count waves from one and the index from zero: a prize of wave 5 glows at index 4.
        // Without a prize the comparison is false and the glow goes out.
        _glow.SetActive(next?.Wave == _battle.GetWaveIndex() + 1);
        // Three cases in one: the same prize leaves the drawing alone, the end of the road is
        // remembered as null and stops here, and a new prize is stored and drawn below.
        if (next == _shown || (_shown = next) == null) return;

        // The tick belongs to the previous prize and must go before the new one is shown.
        _check.SetActive(false);
        _waveText.SetKey("waves.wave", _shown.Wave);
        _leagueRewardImage.Object.SetActive(_shown.IsLeagueReward);
        _nextReward.Object.SetActive(!_shown.IsLeagueReward);
        if (_shown.IsLeagueReward) _leagueRewardImage.Sprite = _config.GetLeagueIcon(_waves.GetNextLeague());
        else _nextReward.Display(_shown.Reward.GetPreview());
        _area.JShowScalePop();
    }

    void TryAnimateCurrentReward()
    {
        // The prize of wave 5 is passed over at index 4, where its wave is still being fought, and
        // ticked off at index 5.
        if (_shown == null || _shown.Wave > _battle.GetWaveIndex()) return;
        _check.JLandInScale();
        _area.JPunch(new Vector2(0.3f), duration: 0.5f);
        World.Effects.Play(_shown.IsLeagueReward ? _leagueEffect : _effect, _area.Transform).Scaled(0.6f);
        _audio.PlaySfx(_shown.IsLeagueReward ? _leagueChangeSound : _rewardSound);
        _haptics.TriggerMediumImpact();
    }
}
