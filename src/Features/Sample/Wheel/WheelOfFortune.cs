/*
 * Turns the wheel to the prize that the feature has drawn and leads the player through paying for
 * it. Show builds the slices; a click or a payment asks the feature to spin, and its SpinCompleted
 * status starts the motion through RollUI. When the wheel rests, a PAY_FIRST spin shows its
 * reward, while any other type offers the prize for a price, with rerolls. There the reward window
 * waits for the PurchaseRewarded status. _isSpinning spans the motion and keeps a second one from
 * starting.
 */
using System.Collections;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>The popup of a prize wheel. The feature draws the prize; the wheel only turns to it.</summary>
public sealed class WheelOfFortune : FeaturePopup
{
    const string TAG = "WHEEL_OF_FORTUNE";
    const float SecondsBeforeReward = 0.5f;

    Transform wheel;
    Transform pointer;
    List<Color> sliceColors = [];
    Template<WheelPie> piePrefab;
    float spinDuration = 1.5f;
    Curve decelerationCurve;
    string tickSound;
    Button spinBtn;
    OfferPurchaseBtnUI purchaseBtn;
    Text purchaseBtnText;
    OfferPurchaseBtnUI rerollBtn;
    Text rerollBtnTxt;
    SceneObject bottomGO;
    Text rewardDisplay;
    SceneObject rerollLimitGO;
    Text rerollLimitText;
    SceneObject rewardWindowGO;
    Text rewardTxt;
    Image rewardIcon;
    Button rewardCloseBtn;

    Spin _spin;
    float _anglePerReward;
    bool _isSpinning;

    /// <summary>
    /// Turns false as soon as the wheel rests, before the pause that precedes the reward window.
    /// </summary>
    public bool IsTurningToGrantedPrize => _isSpinning && IsPaidFirst;

    bool IsPaidFirst => _spin.spinType == SpinType.PAY_FIRST;

    /// <summary>
    /// The last item, as on the slice. Null without a reward or with an empty one.
    /// </summary>
    ItemToQuantity? Prize => _spin.GetReward()?.items.LastOrDefault();

    string PrizeText => $"{Prize?.quantity} {Prize?.item?.name}";

    // Against the clock, in degrees.
    float Angle
    {
        get => -wheel.LocalRotation;
        set => wheel.LocalRotation = -value;
    }

    public override void Show()
    {
        if (_feature is Spin spin) GenerateWheel(spin);
        else
        {
            Log.Error($"[{TAG}] Feature is null or not a Spin feature");
            Hide();
        }
    }

    /// <summary>A wheel whose prize has been taken starts afresh.</summary>
    public override void Hide()
    {
        // PAY_FIRST is paid before the spin, so the spin ends the round; for SPIN_FIRST the
        // payment does. Both patterns need a Spin, so _spin isn't touched when Show hides the
        // popup for want of one.
        if (_feature is Spin { spinType: SpinType.PAY_FIRST, Status: nameof(SpinStatus.SpinCompleted) }
            or Spin { spinType: SpinType.SPIN_FIRST, Status: nameof(FeatureStatus.PurchaseRewarded) })
            _spin.ResetConditions(ConditionFlags.Spin);
        base.Hide();
    }

    public override void OnStatusChanged(string status, IFeature feature)
    {
        base.OnStatusChanged(status, feature);
        // A PAY_FIRST purchase only buys the spin; its reward is shown after the wheel has
        // stopped.
        if (status == nameof(FeatureStatus.PurchaseRewarded) && !IsPaidFirst) ShowReward();
        if (status == nameof(SpinStatus.SpinCompleted)) RollUI();
    }

    /// <summary>Eight or nine turns, and on to within a quarter of a slice from the middle of the drawn one.</summary>
    public float CalculateFinalWheelAngle() =>
        AngleOf(_spin.RewardIndex) - Angle + World.Random.Range(8, 10) * 360 + World.Random.Range(-0.25f, 0.25f) * _anglePerReward;

    /// <summary>
    /// Brings the middle of a slice to the top. With eight prizes a slice is 45 degrees, and the
    /// middle of slice 2 lies 180 - 22.5 + 90 = 247.5 clockwise from the top. AngleOf(2) is 90 -
    /// 202.5 = -112.5, which turns the wheel 112.5 clockwise, and 247.5 + 112.5 is a full turn.
    /// </summary>
    float AngleOf(int slice) => _anglePerReward * slice - (_anglePerReward / 2 + 180);

    void GenerateWheel(Spin spin)
    {
        _spin = spin;
        var rewards = spin.GetRewards();
        _anglePerReward = 360f / rewards.Count;
        rewardCloseBtn.Click += Hide;
        spinBtn.Click += SpinWheel;
        foreach (var (index, reward) in rewards.Index())
        {
            var pie = Instantiator.Instantiate(piePrefab, wheel.Object);
            // The colours repeat when there are more prizes than colours, so the list needs at
            // least one.
            pie.Setup(_anglePerReward, reward, 1f / rewards.Count, sliceColors[index % sliceColors.Count]);
            pie.Transform.LocalRotation = index * _anglePerReward;
        }
        // A popup opened again after the spin, but before the payment, shows the drawn prize and
        // its offer instead of a new spin.
        var isSpun = !IsPaidFirst && (spin.SpinUsed || spin.RerollCount != 0) && spin.GetReward() != null;
        Angle = AngleOf(isSpun ? spin.RewardIndex : 0);
        spinBtn.Object.SetActive(!IsPaidFirst && !isSpun);
        if (IsPaidFirst) ShowPrice("Get your spin for only", spin.SpinWheel);
        if (isSpun) OfferPrize();
    }

    void SpinWheel()
    {
        spinBtn.Object.SetActive(false);
        // The motion doesn't start here but in RollUI, once the feature reports the spin as
        // completed.
        if (!_isSpinning) _spin.SpinWheel();
    }

    void BuyReroll() => _spin.Reroll();

    void RollUI()
    {
        if (_isSpinning) return;
        _isSpinning = true;
        rerollBtn.RemoveAllListeners();
        bottomGO.SetActive(false);
        purchaseBtn.Object.SetActive(false);
        purchaseBtnText.Object.SetActive(false);
        // The angle passed on is a distance from where the wheel rests now, so a reroll needs no
        // reset.
        StartRoutine(SpinMotion(CalculateFinalWheelAngle()));
    }

    IEnumerator SpinMotion(float totalRotation)
    {
        var start = Angle;
        for (var elapsed = 0f; elapsed < spinDuration;)
        {
            // Real time, so the game's time scale doesn't slow the wheel.
            elapsed += Clock.RealDeltaTime;
            TurnTo(start + totalRotation * Maths.Clamp01(decelerationCurve.Evaluate(elapsed / spinDuration)));
            yield return Wait.NextFrame;
        }
        // Lands exactly on the target, whatever value the curve ends with.
        Angle = start + totalRotation;
        _isSpinning = false;
        StartRoutine(RewardPlayerUI());
    }

    // Each spoke that passes flicks the pointer.
    void TurnTo(float angle)
    {
        // AngleOf gives middles, so the rounded number changes where two slices meet. With
        // 45-degree slices, -181 gives 21.5 / 45, rounded to 0, and -179 gives 23.5 / 45, rounded
        // to 1.
        float SliceAt(float turned) => MathF.Round((turned - AngleOf(0)) / _anglePerReward);

        // While the pointer still moves from the last spoke, further ones pass without flick or
        // sound.
        if (SliceAt(angle) != SliceAt(Angle) && !World.Tweens.IsTweening(pointer))
        {
            pointer.PunchRotation(16, 0.08f).InRealTime();
            Audio?.PlaySfx(tickSound);
        }
        Angle = angle;
    }

    IEnumerator RewardPlayerUI()
    {
        if (IsPaidFirst)
        {
            yield return Wait.RealSeconds(SecondsBeforeReward);
            ShowReward();
        }
        else OfferPrize();
    }

    void OfferPrize()
    {
        var rerollsLeft = _spin.rerollLimit - _spin.RerollCount;
        ShowPrice($"Get {PrizeText} for only", Purchase);
        rewardDisplay.ShowPlain(PrizeText);
        rerollBtn.Setup(_spin.rerollPrice, BuyReroll);
        // Hidden when no reroll is left or the feature sets no price for one.
        rerollBtn.Object.SetActive(rerollsLeft > 0 && _spin.rerollPrice != null);
        rerollBtnTxt.Value = $"{rerollsLeft} REROLL LEFT";
        if (rerollsLeft <= 0) RerollLimitReached();
        bottomGO.JShowFadeIn();
    }

    void ShowPrice(string caption, Action onClick)
    {
        purchaseBtnText.ShowPlain(caption);
        purchaseBtnText.Object.SetActive(true);
        purchaseBtn.Object.SetActive(true);
        // The price is the same in both modes; the click buys the spin in one and the drawn prize
        // in the other.
        purchaseBtn.Setup(_spin.spinPrice, onClick);
    }

    void RerollLimitReached()
    {
        rerollLimitGO.SetActive(true);
        rerollLimitText.Value = $"You reached the Spin limit of {_spin.rerollLimit} rerolls!";
    }

    void ShowReward()
    {
        rewardTxt.ShowPlain($"You've got {PrizeText}!");
        rewardIcon.Sprite = UIConfig.GetItemImageById(Prize?.item?.name);
        rewardWindowGO.JShowFadeIn();
        rewardIcon.Object.JLandInScale();
        Cheer();
    }
}
