/*
 * Keeps two separate lists for one stone: _residents are the runners whose way ends here, and
 * _avatarsLanded are those standing on it now, passers-by included. The section calls Show first,
 * which sets the number and hands over the dice that the random slots and the treasure need. The
 * scene then asks for slots while it plans the ways, and the runners report each landing and
 * leaving, which moves _body.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Events.ChapterRace;

/// <summary>Sinks under the first who lands on it, and rises when the last has left.</summary>
public sealed class ChapterRaceSteppingStone : Component
{
    const int Drawings = 3;
    const float RippleSeconds = 0.6f, HopPixels = 100;

    Image _rock, _ripple;
    Text _numChaptersText;

    /// <summary>What sinks. The first of the slots is the main one.</summary>
    Transform _body;
    SceneObject _avatarPositionsContainer, _treasure;
    float _sinkAmount = 14, _sinkDuration = 0.25f;
    Ease _sinkEaseIn = Ease.EaseOutBack, _sinkEaseOut = Ease.EaseOutQuad;

    readonly List<ChapterRaceAvatar> _residents = [], _avatarsLanded = [];
    IRandom _dice;

    /// <summary>The fewest stars of those who stand on it.</summary>
    public int NumChapters { get; private set; }
    /// <summary>
    /// Goes by the present height and not by who stands here: with a depth of 14 the stone counts
    /// as sunk once it is more than 7 down.
    /// </summary>
    public bool IsSunk => _body.LocalPosition.Y > _sinkAmount / 2;

    IReadOnlyList<SceneObject> Slots => _avatarPositionsContainer.Children;

    public void Show(int index, IRandom dice)
    {
        (NumChapters, _dice) = (index * ChapterRaceLavaScene.STARS_TO_STONES_CONVERSION_RATE, dice);
        (_numChaptersText.Value, _rock.Sprite) = ($"{NumChapters}", $"ev-lava-stone-{index % Drawings + 1}");
    }

    /// <summary>A slot for somebody who will stay. Latecomers share the last one.</summary>
    public Transform AddAvatar(ChapterRaceAvatar avatar)
    {
        _residents.Add(avatar);
        // With 4 slots the first four residents get slots 0 to 3, and the fifth gets slot 3 again.
        return Slots[Math.Min(_residents.Count, Slots.Count) - 1].Transform;
    }

    public Transform GetMainPosition() => Slots[0].Transform;

    public Transform GetRandomPosition() =>
        Slots[_dice.Range(_residents is [{ Player.IsLocalPlayer: true }, ..] ? 1 : 0, Slots.Count)].Transform;

    public void OnAvatarLanded(ChapterRaceAvatar avatar, bool animate)
    {
        // Comes before the count is checked, so the treasure also shakes when the stone is already
        // down.
        if (animate) ShakeTreasure();
        _avatarsLanded.Add(avatar);
        if (_avatarsLanded.Count > 1) return;

        // A runner who starts here finds the stone down at once, without movement or ripple.
        if (!animate)
        {
            _body.LocalPosition = new Vector2(0, _sinkAmount);
            return;
        }

        MoveTo(_sinkAmount, _sinkEaseIn);
        World.Tweens.Kill(_ripple);
        World.Tweens.Over(RippleSeconds, ShowRipple).InRealTime().BoundTo(_ripple);
    }

    public void OnAvatarLeaving(ChapterRaceAvatar avatar)
    {
        // Remove is false for a runner who isn't on the list, so a stray call can't raise the
        // stone.
        if (_avatarsLanded.Remove(avatar) && _avatarsLanded.Count == 0) MoveTo(0, _sinkEaseOut);
    }

    void MoveTo(float depth, Ease ease)
    {
        // A runner may leave while the stone is still sinking, and two tweens would then pull it
        // both ways.
        _body.KillTweens();
        _body.MoveLocalTo(new Vector2(0, depth), _sinkDuration).Eased(ease).InRealTime();
    }

    void ShowRipple(float share)
    {
        _ripple.Transform.LocalScale = new Vector2(float.Lerp(0.8f, 1.4f, share));
        _ripple.Color = Color.White.WithAlpha(1 - share);
    }

    void ShakeTreasure()
    {
        // Pieces still in the air are passed over, so that they finish their hop.
        foreach (var piece in _treasure.Children.Select(child => child.Transform).Where(piece => !World.Tweens.IsTweening(piece)))
        {
            // One number sets both height and time. 4 * share * (1 - share) rises from 0 to 1 and
            // returns to 0, so a power of 0.5 lifts a piece by 50 pixels and lasts 0.625 seconds.
            var power = _dice.Range(0.15f, 0.6f);
            World.Tweens.Over(1.25f * power, share => piece.LocalPosition = new Vector2(0, -4 * HopPixels * power * share * (1 - share)))
                .Eased(Ease.EaseOutQuad).InRealTime().BoundTo(piece);
        }
    }
}
