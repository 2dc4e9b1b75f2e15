/*
 * Leads a lesson's hand over the two presses of an upgrade: first the upgrade or joker button,
 * then the one in the confirmation bubble. Initialize registers one method with each lesson, and
 * both run Highlight with their own button.
 */
using System.Collections;
using Brimvale.Common.Analytics;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.UI.CardUpgrades;

public sealed partial class UIHeroSkillCardUpgradePanel
{
    Button _confirmationBubbleButton;
    ITutorialPanelUtility _overlay;

    void Initialize(ITutorialPanelUtility overlay, CardUpgradeSequenceTriggerRevamp cardUpgrade, JokersSequenceTriggerRevamp jokers)
    {
        _overlay = overlay;
        cardUpgrade.SetDelegate(HighlightUpgradeButton);
        jokers.SetDelegate(HighlightJokerButton);
    }

    public void HighlightUpgradeButton(Action onComplete) => StartRoutine(Highlight(_upgradeButton, onComplete));

    public void HighlightJokerButton(Action onComplete) => StartRoutine(Highlight(_jokerButton, onComplete));

    IEnumerator Highlight(Button button, Action onComplete)
    {
        if (button is not { Interactable: true, IsActiveAndEnabled: true })
        {
            // A hidden or disabled button can't be pressed, so the step is passed at once.
            onComplete();
            yield break;
        }

        // Short of coins, the upgrade button would open the currency exchange instead of the
        // bubble that the second hand points at.
        GrantMissingCoins(EAnalyticsPlacementType.card_upgrade_tutorial);
        var isPressed = false;
        yield return _overlay.HandUntilPressed(button, () => isPressed = true, useFade: false);
        // Without the first press there is no bubble to point at, and onComplete isn't called.
        if (isPressed) yield return _overlay.HandUntilPressed(_confirmationBubbleButton, onComplete, useFade: false);
    }
}
