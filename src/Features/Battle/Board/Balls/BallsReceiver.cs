using Brimvale.Common.Audio;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Skins;

namespace Brimvale.Features.Battle.Board;

/// <summary>The tub at the foot of the board. Its count is for the eye: the purse listens to the battle's hub.</summary>
public sealed class BallsReceiver : Component
{
    const float ShowEvery = 1f / 12;
    const float PayoutSeconds = 0.55f;
    const double RoundingSlack = 1e-3;

    BallsLevelBottomTolvatSkinSetter ReceiverSkinSetter;
    string _collectSound;
    string _tickSound;
    string _collectEffect;
    string _payoutEffect;

    IAudioService _audioService;
    InGameEventsContainer _inGameEventsContainer;
    GameConfig _gameConfig;
    double _accumulatedBallValueFraction;
    int _shown;
    double _nextShow;
    Vector2? _splash;
    Effect? _splashes;

    /// <summary>The normal balls of this run; each counts as one at least, and fractions add up.</summary>
    public int ReceivedBalls { get; private set; }

    ABallsReceiverSkin Skin => ReceiverSkinSetter.CurrentSkin;

    void Initialize(IAudioService audioService, InGameEventsContainer inGameEventsContainer, GameConfig gameConfig) =>
        (_audioService, _inGameEventsContainer, _gameConfig) = (audioService, inGameEventsContainer, gameConfig);

    public void Show()
    {
        (ReceivedBalls, _accumulatedBallValueFraction, _shown, _splash) = (0, 0, 0, null);
        Skin.Rise();
        Skin.UseABVisuals(_gameConfig.BounceAndCollect2DConfig.AreVisualChangesEnabled);
        Skin.Fill(0);
    }

    public void Hide() => Skin.Sink();

    /// <summary>The tub hops, and what it holds flies to the counter.</summary>
    public Wait PayOut()
    {
        _audioService.ResetPlayBackStrategy(_collectSound);
        Skin.Fill(_shown = ReceivedBalls);
        if (ReceivedBalls == 0) return Wait.NextFrame;
        Skin.Hop();
        var mouth = Transform.ToWorld(new Vector2(0, BoardField.TubHeight));
        if (_inGameEventsContainer.LocateBallCounter is { } locate) World.Effects.Play(_payoutEffect, mouth).OnBoard().FlyTo(locate());
        return Wait.Seconds(PayoutSeconds);
    }

    internal void Receive(BallBehaviour ball)
    {
        if (ball.BallType == BallType.Normal) Count(ball.GetBallValue());
        _splash = ball.Position;
    }

    void Count(double value)
    {
        var whole = Math.Max(Math.Floor(value), 1);
        _accumulatedBallValueFraction += value - whole;
        if (_accumulatedBallValueFraction >= 1 - RoundingSlack)
        {
            _accumulatedBallValueFraction--;
            whole++;
        }
        ReceivedBalls = (int)Math.Min(ReceivedBalls + whole, int.MaxValue);
    }

    // Hundreds of balls can land in a second; eye and ear follow a dozen.
    protected override void OnLateUpdate()
    {
        if (_splash is not { } splash || Clock.RealTime < _nextShow) return;
        (_splash, _nextShow) = (null, Clock.RealTime + ShowEvery);
        var onRim = Transform.ToWorld(splash with { Y = BoardField.TubHeight + 0.2f });
        _splashes = World.Effects.Repeat(_splashes, _collectEffect, onRim).OnBoard();
        _audioService.PlaySfx(_collectSound);
        Skin.OnBallCollected();
        if (ReceivedBalls / 10 > _shown / 10)
        {
            Skin.SwellNumber();
            _audioService.PlaySfx(_tickSound);
        }
        Skin.Fill(_shown = ReceivedBalls);
    }
}
