/*
 * Shows the league's icon, laurel and name, and plays the change to the next league. SetLeague
 * reads the league from the service. PlayTransitionAnimation starts from the icon that the badge
 * still shows, and Burst calls SetLeague halfway to bring in the new one. The promotion therefore
 * has to be marked before Burst runs, and SetLeague must not be called between the marking and the
 * start.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>
/// The league's badge in its laurel, or that of the league which the player has just won; and the promotion from one to the next.
/// </summary>
public sealed class UIInfiniteWavesLeagueWidget : Component
{
    const float ShrinkSeconds = 0.3f, BurstSeconds = 0.45f, CheerSeconds = 1.9f;

    Image _leagueIcon, _leagueLaurel;
    Text _leagueName;
    SceneObject _shimmer;

    /// <summary>The stage of the promotion, over the whole screen.</summary>
    SceneObject _promotion, _cheer;
    Image _largeIcon;
    Text _newLeagueName;
    string _transitionSound = "waves-promotion", _effect = "waves-promotion";

    IInfiniteWavesService _waves;
    InfiniteWavesConfig _config;
    ILocalizationService _texts;
    IAudioService _audio;
    IHapticService _haptics;

    void Construct(IInfiniteWavesService waves, InfiniteWavesConfig config, ILocalizationService texts, IAudioService audio,
        IHapticService haptics) => (_waves, _config, _texts, _audio, _haptics) = (waves, config, texts, audio, haptics);

    public void SetLeague()
    {
        // The stored league changes only when the next round begins, so until then a marked
        // promotion is shown through GetNextLeague.
        var league = _waves.HasChangedLeague ? _waves.GetNextLeague() : _waves.GetCurrentLeague();
        (_leagueIcon.Sprite, _leagueLaurel.Sprite) = (_config.GetLeagueIcon(league), _config.GetLeagueLaurel(league));
        _leagueName.SetKey("waves.league", _texts.GetTranslation(_config.GetLeagueName(league)));
        _shimmer.SetActive(league == InfiniteWavesLeague.Immortal);
    }

    public void PlayTransitionAnimation(Action callbackOnEnd)
    {
        var badge = _largeIcon.Transform;
        _largeIcon.Sprite = _leagueIcon.Sprite;
        _cheer.SetActive(false);
        _promotion.JShowFadeIn();
        // The callback comes after 0.6 + 0.3 + 0.45 + 1.9 = 3.25 seconds, counted in real time.
        World.Tweens.Sequence()
            .Pause(ShrinkSeconds * 2)
            .Then(badge.ScaleTo(0, ShrinkSeconds).Eased(Ease.EaseInBack))
            .Call(Burst)
            .Then(badge.ScaleTo(1, BurstSeconds).Eased(Ease.EaseOutBack))
            .Pause(CheerSeconds)
            .Call(() =>
            {
                _promotion.JHideFadeOut();
                callbackOnEnd();
            })
            .InRealTime().BoundTo(this);
    }

    void Burst()
    {
        // Runs when the large badge has shrunk to nothing, so the swap of its icon is not seen.
        SetLeague();
        _largeIcon.Sprite = _leagueIcon.Sprite;
        _newLeagueName.SetKey("waves.league", _texts.GetTranslation(_config.GetLeagueName(_waves.GetNextLeague())));
        _cheer.JShowFadeIn();
        World.Effects.Play(_effect, _promotion.Transform);
        _audio.PlaySfx(_transitionSound);
        _haptics.TriggerMediumImpact();
    }
}
