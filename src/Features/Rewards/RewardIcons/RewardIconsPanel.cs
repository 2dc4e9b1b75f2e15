/*
 * Turns each earned amount into a few flying icons and tells the service how much of it is still
 * on the way. Show checks the reward and starts a routine. SpawnIcons splits the amount over the
 * icons, and Fly runs one timed sequence per icon, which reaches Arrive at the counter and then
 * Despawn. The service counts the full amount as on the way from the start, and each arrival takes
 * off one share. Spent icons return to a pool.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Gear;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Rewards.Icons;

/// <summary>Icons pop up where a reward was earned, scatter, and fly in curves to its counter. All on real time.</summary>
public sealed class RewardIconsPanel : Component
{
    const float PopSeconds = 0.18f;
    const float SwaySeconds = 0.3f;
    const float MakeWaySeconds = 0.12f;

    /// <summary>Each piece of gear is a reward of its own, and hundreds may come at once.</summary>
    const int MostPiecesInTheAir = 12;

    /// <summary>Where icons fly to when the screen offers them no goal.</summary>
    Transform backpack;

    SceneObject iconsContainer;
    Template<Image> iconPrefab;
    RewardLooks _looks;
    int maxIconsPerReward = 10;
    float cooldownBetweenIcons = 0.05f;

    /// <summary>How much later an icon appears for each one that is already out.</summary>
    float baseSpawnDelay = 0.05f;

    float initialSpreadDistance = 100;
    float initialSpreadDuration = 0.2f;
    Ease initialSpreadEase = Ease.EaseOutCubic;
    float movementDuration = 0.3f;
    Ease movementEase = Ease.EaseInCubic;

    /// <summary>The bend of a flight as a share of its length, and by how much it varies.</summary>
    float curvature = 0.25f, laterOffset = 0.15f;

    string _burstSound = "";

    readonly Stack<Image> _iconsPool = [];

    // Dice of its own: what is only seen must not change a seeded battle.
    readonly SeededRandom _random = new(1);

    RewardIconsService _service;
    IInstantiator _instantiator;
    IAudioService _audio;
    IHapticService _haptics;
    Lazy<IGearConfig> _gear;
    /// <summary>
    /// Icons now out of the pool. Fly takes its start delay from this, so Spawn must raise it
    /// first: with one icon out the delay is 0, with three it is 0.1 s.
    /// </summary>
    int _activeIconsCount;
    /// <summary>
    /// Covers icons that are still to be spawned as well as those out. It goes down only in
    /// Despawn, so IsBusy holds until the last icon has shrunk away.
    /// </summary>
    int _iconsToArrive;

    public bool IsBusy => _iconsToArrive > 0;

    /// <summary>Those in the air fly on unseen, so that they don't cover what is shown next.</summary>
    public void MakeWay() => iconsContainer.EnsureCanvasGroup().FadeTo(0, MakeWaySeconds);

    void Construct(RewardIconsService service, IInstantiator instantiator, IAudioService audio, IHapticService haptics,
        Lazy<IGearConfig> gear) => (_service, _instantiator, _audio, _haptics, _gear) = (service, instantiator, audio, haptics, gear);

    public void Show(RewardIconData reward)
    {
        // A reward that has no amount, or none above zero, ends here before anything is put on the
        // way, so no counter waits for it.
        if (reward.RewardInfo is not IAmountRewardInfo info || info.GetAmount() <= 0) return;
        // The limit looks at the icons of all rewards that are due, though only gear is turned
        // away by it.
        if (info is ISpecificGearRewardInfo && _iconsToArrive >= MostPiecesInTheAir) return;
        if (_looks.Find(info) is not { } look)
        {
            World.Log.Error($"Icon for amount reward type {info.GetRewardType()} not found");
            return;
        }

        World.Interface.UpdateLayout();
        // Undoes an earlier MakeWay at once. Without this the new icons would fly unseen.
        iconsContainer.EnsureCanvasGroup().FadeTo(1, 0);
        // Must be asked before the routine adds its icons, or the panel would already count as
        // busy and the sound would not play.
        if (!IsBusy) _audio.PlaySfx(_burstSound);
        StartRoutine(SpawnIcons(look, OwnPictureOf(info) ?? look.Icon, info.GetAmount(), reward.WorldPosition));
    }

    /// <summary>
    /// Null means that the general icon of the look is used, which also covers gear whose
    /// definition is not found.
    /// </summary>
    string? OwnPictureOf(IRewardInfo info) => info switch
    {
        ISpecificGearRewardInfo piece => _gear.Value.GearDefinitionsProvider.GetDefinition(piece.GetGearDefinitionId())?.Icon,
        ISpecificDesignsRewardInfo designs => $"gear-designs-{designs.GetGearSlotType().ToString().ToLowerInvariant()}",
        _ => null,
    };

    IEnumerator SpawnIcons(RewardLook look, string picture, BigInteger amount, Vector2 origin)
    {
        // The amount itself is one of the limits, so that no icon carries an empty share: 3 coins
        // under a cap of 10 make 3 icons.
        var count = (int)BigInteger.Min(amount, Math.Min(maxIconsPerReward, look.MostIcons));
        _iconsToArrive += count;
        _service.AddOnTheWay(look.RewardType, amount);
        for (var left = count; left > 0; left--)
        {
            // Dividing what is left by the icons left loses nothing to rounding: 10 over 3 icons
            // goes out as 3, 3 and 4. The shares must add up to the full amount, or the counter
            // would stay off.
            var share = amount / left;
            amount -= share;
            Fly(Spawn(picture, origin), look, share);
            yield return Wait.RealSeconds(2 * cooldownBetweenIcons);
        }
    }

    Transform Spawn(string picture, Vector2 origin)
    {
        if (!_iconsPool.TryPop(out var icon)) icon = _instantiator.Instantiate(iconPrefab, iconsContainer);
        icon.Object.SetActive(true);
        icon.Sprite = picture;
        World.Interface.UpdateLayout();
        // A pooled icon still has the place and tilt of its last flight, so these are set anew.
        // Scale zero lets the pop grow from nothing.
        icon.Transform.Position = origin;
        icon.Transform.LocalScale = Vector2.Zero;
        icon.Transform.LocalRotation = 0;
        _activeIconsCount++;
        return icon.Transform;
    }

    void Fly(Transform icon, RewardLook look, BigInteger share)
    {
        var spread = icon.Position + _random.InsideUnitCircle() * initialSpreadDistance;
        var sway = _random.Range(-18f, 18f);
        // Gives 0.10 to 0.40 of the flight's length, to either side with even odds.
        var bend = (curvature + _random.Range(-laterOffset, laterOffset)) * (_random.Value() < 0.5f ? -1 : 1);
        // The flight waits for the longer of the scatter and the sway there and back: 0.18 +
        // max(0.6, 0.2) = 0.78 s, which puts the landing at 1.08 s.
        var takeOff = PopSeconds + Math.Max(2 * SwaySeconds, initialSpreadDuration);
        var landing = takeOff + movementDuration;

        // Arrive runs when the move ends, but Despawn only when the whole sequence does, 0.26 s
        // later, once the icon has swelled and shrunk at the counter.
        World.Tweens.Sequence()
            .At(0, icon.ScaleTo(1.15f, PopSeconds).Eased(Ease.EaseOutBack))
            .At(PopSeconds, icon.ScaleTo(1, 0.12f).Eased(Ease.EaseInOutSine))
            .At(PopSeconds, icon.MoveTo(spread, initialSpreadDuration).Eased(initialSpreadEase))
            .At(PopSeconds, icon.RotateLocalTo(sway, SwaySeconds).Eased(Ease.EaseOutSine))
            .At(PopSeconds + SwaySeconds, icon.RotateLocalTo(0, SwaySeconds).Eased(Ease.EaseInSine))
            .At(takeOff, World.Tweens.Over(movementDuration, MoveAlongTheCurve).Eased(movementEase).OnComplete(() => Arrive(look, share)))
            .At(takeOff, icon.RotateLocalTo(sway + _random.Range(-30f, 30f), movementDuration).Eased(Ease.EaseInOutSine))
            .At(takeOff, icon.ScaleTo(0.9f, 0.9f * movementDuration).Eased(Ease.EaseInCubic))
            .At(landing, icon.ScaleTo(1.08f, 0.08f).Eased(Ease.EaseOutQuad))
            .At(landing + 0.08f, icon.ScaleTo(0, 0.18f).Eased(Ease.EaseInBack))
            .After(baseSpawnDelay * (_activeIconsCount - 1)).InRealTime().BoundTo(this).OnComplete(() => Despawn(icon));

        // The counter is looked up in every frame: it may still be sliding in when the icons appear.
        void MoveAlongTheCurve(float t)
        {
            var end = TargetOf(look).Position;
            var way = end - spread;
            // The control point of a quadratic Bézier curve, set off at a right angle from the
            // middle of the way. For a way of 400 and a bend of 0.25 it lies 100 to the side, and
            // the curve itself passes 50 off the straight line.
            var control = (spread + end) / 2 + new Vector2(-way.Y, way.X) * bend;
            icon.Position = Vector2.Lerp(Vector2.Lerp(spread, control, t), Vector2.Lerp(control, end, t), t);
        }
    }

    void Arrive(RewardLook look, BigInteger share)
    {
        _audio.PlayOneShotSFX(look.ArrivalSound);
        _haptics.TriggerLightImpact();
        var target = TargetOf(look);
        // Finishes the punch of the icon before, so that quick arrivals don't start from a
        // half-grown scale and swell the counter more and more.
        target.KillTweens(complete: true);
        target.PunchScale(new Vector2(0.1f), 0.1f, vibrato: 1, elasticity: 0).InRealTime();
        // The share comes off before the arrival is announced, so listeners that ask for the
        // amount on the way already get the lower number.
        _service.AddOnTheWay(look.RewardType, -share);
        _service.OnRewardCollected(look.RewardType);
    }

    void Despawn(Transform icon)
    {
        icon.Object.SetActive(false);
        _iconsPool.Push(icon.Object.GetComponent<Image>()!);
        _activeIconsCount--;
        _iconsToArrive--;
    }

    /// <summary>
    /// Falls back in steps: the goal of this kind, the goal for all kinds, then the backpack.
    /// </summary>
    Transform TargetOf(RewardLook look) => _service.GoalOf(look.RewardType) ?? backpack;
}
