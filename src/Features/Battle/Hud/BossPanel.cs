/*
 * Plays the announcement as a single routine, Announce, on a view that borrows the real fighter's
 * drawing. The band slides in, the boss drops, the name pops up, and after a hold all of it leaves
 * while the view shrinks onto the fighter's place. Only then is the real boss moved there, the
 * panel closed and OnClosed called. Skipping works through a flag that the routine reads during
 * the hold.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <param name="Place">The point of the world on which the boss is put as the announcement ends.</param>
public sealed record BossPanelData(UnitBehaviour Boss, string? NameKey, Vector2 Place, Action OnClosed) : UIPanelData;

/// <summary>Announces the boss: he drops onto a band with his name, then shrinks to his place in the fight. A tap cuts it short.</summary>
public sealed class BossPanel : UIPanel<BossPanelData>
{
    const float LeaveSeconds = 0.25f;
    const float DropHeight = 1400;

    CanvasGroup _backdrop;
    Transform _stage;
    Transform _band;
    Text _name;
    CharacterView _boss;
    string _arriveSound = "boss-arrives";

    /// <summary>How long it stands still between entering and leaving.</summary>
    float _holdSeconds = 1.1f;

    IAudioService _audio;
    /// <summary>
    /// Stays set once tapped. A tap during the entrance doesn't shorten the entrance, but the hold
    /// after it ends at once.
    /// </summary>
    bool _wasTapped;

    Character Fighter => _panelData.Boss.Animation.Character;

    void Construct(IAudioService audio) => _audio = audio;

    public override void OnShowStart()
    {
        _boss.Drawing = Fighter.Drawing;
        _name.Key = _panelData.NameKey;
        StartRoutine(Announce());
    }

    /// <summary>
    /// The assignment's value, true, is also the result.
    /// </summary>
    public override bool OnBackPressed() => _wasTapped = true;

    void BUTTON_Skip() => _wasTapped = true;

    IEnumerator Announce()
    {
        var offScreen = new Vector2(World.Screen.Size.X * 1.2f, 0);
        _backdrop.Alpha = 0;
        _band.LocalPosition = -offScreen;
        _name.Transform.LocalScale = Vector2.Zero;
        _boss.Transform.LocalPosition = new Vector2(0, -DropHeight);
        _audio.PlaySfx(_arriveSound);
        _backdrop.FadeTo(1, 0.15f);
        // Waited for, so that the boss falls onto a band that already lies in place.
        yield return _band.MoveLocalTo(Vector2.Zero, 0.18f).InRealTime();
        yield return _boss.Transform.MoveLocalTo(Vector2.Zero, 0.16f).Eased(Ease.EaseInQuad).InRealTime();

        _stage.PunchPosition(new Vector2(5, 12), 0.2f, vibrato: 30).InRealTime();
        _name.Transform.LocalScale = new Vector2(0.5f);
        _name.Transform.ScaleTo(1, 0.25f).Eased(Ease.EaseOutBack).InRealTime();
        var end = Clock.RealTime + _holdSeconds;
        yield return Wait.Until(() => _wasTapped || Clock.RealTime >= end);

        _backdrop.FadeTo(0, LeaveSeconds);
        _band.MoveLocalTo(offScreen, LeaveSeconds).Eased(Ease.EaseInQuad).InRealTime();
        // Divides out the view's own zoom, so that it ends at the fighter's size: a scale of 1 at
        // zoom 2 gives 0.5. The absolute value keeps a mirrored fighter from turning the view
        // over.
        _boss.Transform.ScaleTo(MathF.Abs(Fighter.Transform.Scale.Y) / _boss.Zoom, LeaveSeconds).InRealTime();
        yield return _boss.Transform.MoveTo(World.Camera.WorldToScreen(_panelData.Place), LeaveSeconds).InRealTime();

        // Moved while the view covers the same point, so that the fighter takes over where the
        // view stops.
        _panelData.Boss.Transform.Position = _panelData.Place;
        World.Effects.Play("boss-arrive", Fighter);
        _audio.PlaySfx("land");
        Close();
        _panelData.OnClosed();
    }
}
