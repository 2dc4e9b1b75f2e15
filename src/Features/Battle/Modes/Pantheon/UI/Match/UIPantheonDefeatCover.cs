/*
 * Covers a lane for a while after its side has lost. ShowCover activates the object, plays the
 * sound and the looped death clip, fills in the player info if there is one, then fades in and
 * schedules the fade-out that deactivates the object again.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Darkens the lane of the side that has fallen, and shows its hero on the ground for a moment.</summary>
public sealed class UIPantheonDefeatCover : Component
{
    UIUnitDisplay _heroIllustration;
    CanvasGroup _canvasGroup;
    UIPantheonBattlePlayerInfoView? _playerInfoView;
    bool _isOpponent;
    string _sound;

    IPantheonBattleConfig _config;
    IPantheonMatchmakingCustomizationService _players;
    IAudioService _audio;

    void Construct(IPantheonBattleConfig config, IPantheonMatchmakingCustomizationService players, IAudioService audio) =>
        (_config, _players, _audio) = (config, players, audio);

    public void ShowCover(IHeroDefinition hero)
    {
        Object.SetActive(true);
        _audio.PlaySfx(_sound);
        _heroIllustration.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure();
        _heroIllustration.DisableShadow();
        _heroIllustration.PlayLoopedAnimationClip(ClipNames.Death);
        _playerInfoView?.SetData(_isOpponent ? _players.GetBotCustomizationInfo() : _players.GetLocalPlayerCustomizationInfo());

        _canvasGroup.Fade(0, 1, 0.2f);
        // The wait is counted from the start of the fade-in: with a delay of 2 seconds the cover
        // is opaque from 0.2 to 2, and inactive at about 2.25.
        World.Tweens.Call(_config.DelayBeforeBonusModeCameraTurnsOn, () =>
            _canvasGroup.FadeTo(0, 0.25f).OnComplete(() => Object.SetActive(false))).InRealTime().BoundTo(this);
    }
}
