/*
 * Plays an enhancement: the piece at its former level, then the consumed copy or token flying into
 * it, then the shared forging. OnShowStart sets the scene from the panel data and starts Burn,
 * which runs the timed steps in order. The callback from the data waits until the panel is hidden.
 */
using System.Collections;
using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

public sealed class SGearEnhancementResultPanel : ASGearResultPanel<SGearEnhancementResultPanelData>, ISGearEnhancementResultPanel
{
    const float LookSeconds = 0.45f;
    const float FlightSeconds = 0.25f;

    UISGradeGridItemEV _itemToConsume;
    SceneObject _tokenToConsumeRoot;

    /// <summary>Holds either of the two.</summary>
    Box _fuel;

    public override void OnShowStart()
    {
        var (item, burnt, token) = (_panelData.ItemToEnhance, _panelData.ItemToConsume, _panelData.IsSGearTokenConsumed);
        _itemToEnhance.ShowAcquired(item);
        // The item already carries its new level, so one that has just reached 3 is shown at 2
        // until the reward replaces it.
        _itemToEnhance.SetEnhancementLevel(item.SGradeEnchantmentLevel - 1);
        // Neither mismatch stops the show: it is logged, and the panel plays on with what the data
        // holds.
        if (burnt == null && !token)
            Log.Error("SGearEnhancementResultPanel: ItemToConsume is null but IsSGearTokenConsumed is false. This should not happen.");
        if (burnt != null && token) Log.Error("SGearEnhancementResultPanel: both a piece and a token were consumed.");
        _tokenToConsumeRoot.SetActive(token);
        _itemToConsume.Object.SetActive(burnt != null);
        if (burnt != null) _itemToConsume.ShowAcquired(burnt);
        StartRoutine(Burn());
    }

    protected override void OnHideEnd() => _panelData.OnPanelClosed?.Invoke();

    IEnumerator Burn()
    {
        yield return Wait.RealSeconds(LookSeconds);
        _fuel.FlyInto(_piece.Position, FlightSeconds);
        // FlyInto returns without waiting, so this pause of the same length lets the fuel land
        // before the forging starts.
        yield return Wait.RealSeconds(FlightSeconds);
        yield return Forge(_panelData.ItemToEnhance, _panelData.EnhancementReward);
    }
}
