/*
 * Shows how many experience balls, race balls and purple stars there are, and tells the events
 * container where the balls and stars should fly. Ball counts are polled in OnLateUpdate and
 * compared with the last one shown, while the star balance comes through the wallet's event. The
 * star row fades out when the collecting of balls starts, and when it ends the battle is asked
 * again whether stars can spawn. The race row takes its height from the star row's alpha. What
 * OnEnabled hooks up, OnDisabled releases.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Board;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>The counters of balls and purple stars; it tells the battle where they are, so that both can fly to them.</summary>
public sealed class ExperienceBalls : Component
{
    const int MinValueToStartFormatting = 10000;
    const float FadeSeconds = 0.25f;
    const float RowHeight = 88;

    UICounter _experienceText;
    UICounter _purpleStarsText;
    UICounter _tolvatRaceBallsText;
    CanvasGroup _purpleStarsCanvas;
    Transform _purpleStarsIconTarget;

    IMainChaptersBattleService _battle;
    IPurpleStarsWalletService _wallet;
    InGameEventsContainer _events;
    GameConfig _config;
    /// <summary>
    /// At -1 nothing has been shown yet, so even a first count of 0 differs from it and is written,
    /// but without a swell.
    /// </summary>
    int _shownBalls = -1;
    int _shownStars;
    int _shownRaceBalls = -1;
    ITolvatRaceService? _race;
    ExperienceDropBehaviour? _drops;

    void Construct(IMainChaptersBattleService battle, IPurpleStarsWalletService wallet, InGameEventsContainer events, GameConfig config) =>
        (_battle, _wallet, _events, _config) = (battle, wallet, events, config);

    /// <summary>
    /// Both may be missing in a battle without the race; either one being null keeps the race row
    /// hidden.
    /// </summary>
    void Initialize(ITolvatRaceService? race = null, ExperienceDropBehaviour? drops = null) => (_race, _drops) = (race, drops);

    protected override void OnEnabled()
    {
        _battle.OnBallsCollectStarted += HidePurpleStars;
        _battle.OnBallsCollectEnded += RefreshPurpleStarsVisibility;
        _wallet.OnBalanceChanged += ShowPurpleStars;
        _events.SetPurpleStarsTarget(_purpleStarsIconTarget);
        // A function rather than a point, so each call gives the icon's place under the camera as
        // it stands at that moment.
        _events.LocateBallCounter = () => World.Camera.ScreenToWorld(_experienceText.IconPosition);

        // The field is assigned before the call runs, so the balance is not above it and the
        // counter doesn't swell merely because it was enabled.
        ShowPurpleStars(_shownStars = _wallet.CurrentBalance);
        _purpleStarsCanvas.Alpha = _battle.CanSpawnPurpleStars(out _) ? 1 : 0;
    }

    protected override void OnDisabled()
    {
        _battle.OnBallsCollectStarted -= HidePurpleStars;
        _battle.OnBallsCollectEnded -= RefreshPurpleStarsVisibility;
        _wallet.OnBalanceChanged -= ShowPurpleStars;
        _events.SetPurpleStarsTarget(null);
        _events.LocateBallCounter = null;
    }

    // Once a frame, however many balls arrive in it.
    protected override void OnLateUpdate()
    {
        ShowRaceBalls();
        var balls = _battle.GetExperienceBalls();
        if (balls == _shownBalls) return;

        // A falling count is written too, but only a rise swells.
        if (balls > _shownBalls && _shownBalls >= 0) _experienceText.Swell();
        _shownBalls = balls;
        _experienceText.Value = Format(balls, forceTrailingZero: true);
    }

    /// <summary>
    /// With the stars' alpha at 1 the row's offset is 0, at 0 it is -88, and halfway through a fade
    /// -44, so it slides in step with them.
    /// </summary>
    void ShowRaceBalls()
    {
        _tolvatRaceBallsText.Object.SetActive(_drops is { DropsRaceBalls: true } && _race?.EventState == LiveEventState.ActiveJoined);

        // It moves up into the stars' place while they are away.
        _tolvatRaceBallsText.Transform.LocalPosition = new Vector2(0, RowHeight * (_purpleStarsCanvas.Alpha - 1));
        var balls = _battle.GetTolvatRaceBalls();
        if (balls == _shownRaceBalls) return;

        if (_shownRaceBalls >= 0) _tolvatRaceBallsText.Swell();
        _shownRaceBalls = balls;
        _tolvatRaceBallsText.Value = Format(balls, forceTrailingZero: true);
    }

    void ShowPurpleStars(int balance)
    {
        if (balance > _shownStars) _purpleStarsText.Swell();
        _shownStars = balance;
        _purpleStarsText.Value = Format(balance, forceTrailingZero: false);
    }

    void HidePurpleStars() => _purpleStarsCanvas.FadeTo(0, FadeSeconds);

    void RefreshPurpleStarsVisibility() => _purpleStarsCanvas.FadeTo(_battle.CanSpawnPurpleStars(out _) ? 1 : 0, FadeSeconds);

    /// <summary>
    /// With the visual changes off the plain digits are returned, and neither the threshold of
    /// 10000 nor forceTrailingZero plays a part.
    /// </summary>
    string Format(int amount, bool forceTrailingZero) => _config.BounceAndCollect2DConfig.AreVisualChangesEnabled
        ? NumberFormatter.Format(amount, MinValueToStartFormatting, forceTrailingZero, monospace: true)
        : $"{amount}";
}
