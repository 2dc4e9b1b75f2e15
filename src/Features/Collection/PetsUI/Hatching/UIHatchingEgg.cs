/*
 * Poses an egg for a given time in seconds, from its fall to the burst into two halves. Begin sets
 * the parts up for a sprite; ShowAt is then called with rising times, and hands over to Strain
 * before the burst and to Burst after it. The pose is computed from the time, but the cracks and
 * the change to the halves only go forward, so another run needs Begin first.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>An egg that drops in, rocks and cracks three times, and bursts. Its pose follows the time that it is given.</summary>
public sealed class UIHatchingEgg : Component
{
    public const float Seconds = 1.95f;

    const float LandsAt = 0.2f;
    const float FirstCrackAt = 0.45f;
    const float CrackGap = 0.375f;
    const float RockSeconds = 0.28f;
    const float SquashesAt = 1.45f;
    const float BurstsAt = 1.6f;
    const float DropHeight = 900;

    /// <summary>Turns and squashes about the egg's foot.</summary>
    Transform _body;

    Image _whole;
    List<Image> _cracks = [];
    Image _top;
    Image _bottom;
    SceneObject _charge;
    UIPetBurst _crackEffect;
    UIPetBurst _burstEffect;
    int _cracksShown;

    /// <param name="sprite">The drawing with the ramp of its spots, such as "pet-hatch:gold".</param>
    public void Begin(string sprite)
    {
        _cracksShown = 0;
        foreach (var part in _cracks.Concat([_whole, _top, _bottom]))
        {
            // Puts the name of the part's object before the colon: for an object named "top",
            // "pet-hatch:gold" becomes "pet-hatch/top:gold".
            part.Sprite = sprite.Replace(":", $"/{part.Object.Name}:");
            part.Object.SetActive(part == _whole);
        }
    }

    public void ShowAt(float time)
    {
        _charge.SetActive(time is >= LandsAt and < BurstsAt);
        // A loop, so that a long frame which passes several crack times still shows each crack.
        // The times are 0.45, 0.825 and 1.2.
        for (; _cracksShown < _cracks.Count && time >= CrackTime(_cracksShown); _cracksShown++)
        {
            _cracks[_cracksShown].Object.SetActive(true);
            _crackEffect.Play();
        }

        if (time < BurstsAt) Strain(time);
        else Burst(Maths.InverseLerp(BurstsAt, Seconds, time));
    }

    static float CrackTime(int crack) => FirstCrackAt + crack * CrackGap;

    void Strain(float time)
    {
        var fallen = Maths.InverseLerp(0, LandsAt, time);
        // The square makes the fall speed up: at 0.1, half the time, the egg is still 900 * (1 -
        // 0.25) = 675 from its rest.
        _body.LocalPosition = new Vector2(0, -DropHeight * (1 - fallen * fallen));

        // Before the first crack this counts from crack -1, at 0.075, which has no effect because
        // the angle is 0 until then.
        var rocked = Maths.Clamp01((time - CrackTime(_cracksShown - 1)) / RockSeconds);
        // Each crack rocks harder: 6, 10 and then 14 degrees.
        var degrees = _cracksShown == 0 ? 0 : 2 + 4 * _cracksShown;
        // Three half waves that shrink towards half their height and end upright.
        _body.LocalRotation = degrees * MathF.Sin(rocked * 3 * MathF.PI) * (1 - rocked * 0.5f);

        var landing = MathF.Sin(Maths.InverseLerp(LandsAt, FirstCrackAt - 0.05f, time) * MathF.PI);
        // The landing flattens the egg by up to 0.12, at 0.3, and is over at 0.4, before the first
        // crack. The second term grows to 0.15 just before the burst.
        var squash = 0.12f * landing + 0.15f * Maths.InverseLerp(SquashesAt, BurstsAt, time);
        _body.LocalScale = new Vector2(1 + squash * 0.7f, 1 - squash);
    }

    void Burst(float share)
    {
        // The whole egg's active state tells that the burst hasn't begun, so the change to the
        // halves and the effect happen once after each Begin.
        if (_whole.Object.ActiveSelf)
        {
            foreach (var part in _cracks.Append(_whole)) part.Object.SetActive(false);
            _top.Object.SetActive(true);
            _bottom.Object.SetActive(true);
            (_body.LocalRotation, _body.LocalScale) = (0, Vector2.One);
            _burstEffect.Play();
        }

        _top.Transform.LocalPosition = new Vector2(220, -760) * Ease.EaseOutQuad.Evaluate(share);
        _top.Transform.LocalRotation = 70 * share;
        _bottom.Transform.LocalPosition = new Vector2(0, 520 * share * share);
        // The value stays at 1 or more until two thirds of the burst, so the halves fade only in
        // the last third.
        _top.Color = _bottom.Color = Color.White.WithAlpha(Maths.Clamp01(3 - 3 * share));
    }
}
