/*
 * Moves the two heroes' halves in and out for the versus view and the countdown, and tells both
 * which heroes are playing. SlamTogether puts the halves outside the window and slides them to the
 * centre; when they meet, the middle piece falls in, and its landing sets off the shake and both
 * attack animations. Part hides the seam and the middle and slides the halves out again. The
 * tweens run in real time, so they do not depend on the game's speed.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.UI.Units;

namespace Brimvale.UI.Pantheon;

/// <summary>Both heroes, each on a half of the window. The halves slam together from the sides, and part the same way.</summary>
public sealed class UIPantheonVersusHalves : Component
{
    const float FallsFrom = 3;
    const float WidthOfAHalf = 1080;

    SceneObject _playerHalf, _opponentHalf, _seam, _middle;

    /// <summary>What a screen lays over each half, which comes and goes with it.</summary>
    SceneObject _overPlayer, _overOpponent;

    /// <summary>Fill the sides of a wide window.</summary>
    List<SceneObject> _wings = [];

    UIUnitDisplay _playerIllustrationContainer, _opponentIllustrationContainer;
    float _slamSeconds = 0.22f;
    float _fallSeconds = 0.18f;
    float _partSeconds = 0.35f;

    IPantheonService _pantheon;
    IPantheonHeroSelectionService _heroes;
    IAudioService _audio;

    /// <summary>
    /// Looked up at each read, so it follows a change of game mode or selection.
    /// </summary>
    public IHeroDefinition? PlayerHero => _heroes.GetPlayerHeroDefinition(_pantheon.CurrentGameMode);
    public IHeroDefinition? OpponentHero => _heroes.GetOpponentHeroDefinition(_pantheon.CurrentGameMode);

    bool IsWide => World.Screen.Size.X > WidthOfAHalf;

    /// <summary>
    /// How far a half travels to be out of sight. A window 1080 wide gives 1080 + 216 = 1296, and
    /// one 1920 wide gives 1920 + 3240 = 5160.
    /// </summary>
    Vector2 Outside => new(World.Screen.Size.X + (IsWide ? 3 : 0.2f) * WidthOfAHalf, 0);

    void Construct(IPantheonService pantheon, IPantheonHeroSelectionService heroes, IAudioService audio) =>
        (_pantheon, _heroes, _audio) = (pantheon, heroes, audio);

    public void SlamTogether()
    {
        foreach (var wing in _wings) wing.SetActive(IsWide);
        Display(_playerIllustrationContainer, PlayerHero);
        Display(_opponentIllustrationContainer, OpponentHero);
        // Hidden until the halves meet, also when the slam is played again.
        _seam.SetActive(false);
        _middle.SetActive(false);
        ComeFrom(Outside, _opponentHalf, _overOpponent);
        // Only the player's half carries the follow-up. Both slides last equally long, so it
        // stands for the two.
        ComeFrom(-Outside, _playerHalf, _overPlayer).OnComplete(() =>
        {
            _audio.PlaySfx("land");
            _seam.SetActive(true);
            _middle.SetActive(true);
            _middle.Transform.LocalScale = new Vector2(FallsFrom);
            _middle.Transform.ScaleTo(1, _fallSeconds).Eased(Ease.EaseInCubic).InRealTime().OnComplete(Shake);
        });
    }

    public void Part()
    {
        // These do not slide with the halves and would be left standing in the gap.
        _seam.SetActive(false);
        _middle.SetActive(false);
        Slide(Outside, _partSeconds, Ease.EaseInCubic, _opponentHalf, _overOpponent);
        Slide(-Outside, _partSeconds, Ease.EaseInCubic, _playerHalf, _overPlayer);
    }

    static void Display(UIUnitDisplay display, IHeroDefinition? hero)
    {
        if (hero != null) display.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure();
    }

    Tween ComeFrom(Vector2 start, params SceneObject[] half)
    {
        foreach (var part in half) part.Transform.LocalPosition = start;
        return Slide(Vector2.Zero, _slamSeconds, Ease.EaseInQuad, half);
    }

    /// <summary>
    /// ToList makes every part start moving. The query is lazy, and taking just its first element
    /// would leave the overlay behind.
    /// </summary>
    static Tween Slide(Vector2 goal, float seconds, Ease ease, params SceneObject[] half) =>
        half.Select(part => part.Transform.MoveLocalTo(goal, seconds).Eased(ease).InRealTime()).ToList()[0];

    void Shake()
    {
        _audio.PlaySfx("hit-heavy");
        Transform.PunchPosition(new Vector2(14, 22), 0.35f).InRealTime();
        _playerIllustrationContainer.PlayAttackAnimation();
        _opponentIllustrationContainer.PlayAttackAnimation();
    }
}
