/*
 * Shows a discount at once while the object is inactive; otherwise punches the sticker, plays an
 * effect and climbs to the number point by point. Both ways end in ShowDiscount, which also
 * records where the next climb starts.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.BulkSale;

/// <summary>The sticker that jumps and counts up to a new discount.</summary>
public sealed class UIBulkSaleDiscountStickerBehaviour : Component
{
    const float SecondsBefore = 0.1f, PunchSeconds = 0.7f, SecondsPerPoint = 0.01f, SecondsAfter = 0.15f;

    Text _discountText;
    string _discountTextTemplate = "", _shineEffect = "";

    Routine? _shine;
    int _currentDiscount;

    public void UpdateDiscount(int newDiscount)
    {
        // Two climbs at once would fight over the text and the count.
        _shine?.Stop();
        if (Object.ActiveInHierarchy) _shine = StartRoutine(Shine(newDiscount));
        else ShowDiscount(newDiscount);
    }

    IEnumerator Shine(int newDiscount)
    {
        // Completing the old punch leaves the sticker at rest, so that offsets don't add up.
        Transform.KillTweens(complete: true);
        yield return Wait.RealSeconds(SecondsBefore);

        Transform.PunchPosition(new Vector2(-35, 0), PunchSeconds, vibrato: 1, elasticity: 0.5f).InRealTime();
        Transform.PunchScale(new Vector2(0.3f), PunchSeconds, vibrato: 1, elasticity: 0.5f).InRealTime();
        Transform.PunchRotation(25, PunchSeconds, vibrato: 1, elasticity: 0.5f).InRealTime();
        World.Effects.Play(_shineEffect, Transform);
        // From 10 to 13 this shows 11, 12 and 13; a discount that is equal or lower skips the loop
        // and is set by the last line.
        while (_currentDiscount < newDiscount)
        {
            ShowDiscount(_currentDiscount + 1);
            yield return Wait.RealSeconds(SecondsPerPoint);
        }

        yield return Wait.RealSeconds(SecondsAfter);
        ShowDiscount(newDiscount);
    }

    void ShowDiscount(int discount) => _discountText.SetKey(_discountTextTemplate, _currentDiscount = discount);
}
