/*
 * Runs a slide show in which units stand and attack as examples. OnPanelCreated connects the
 * slides, and OnShowStart begins them. Each slide shown leads to OnSlideShown, which fills only
 * the displays that are active on it: one with the player's troop, the others from Examples. Show
 * then sets the zoom, loads the unit and starts its attack loop.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Explains charms with the troop that the player is busy with, and with three that everybody has.</summary>
public sealed class UIPantheonUnitModifiersTutorialPanel : UIPanel<UIPantheonUnitModifiersTutorialPanelData>,
    IUIPantheonUnitModifiersTutorialPanel
{
    static readonly (UnitGradeType Grade, UnitAttackType Attack)[] Examples =
    [
        (UnitGradeType.Normal, UnitAttackType.Melee), (UnitGradeType.Normal, UnitAttackType.Ranged),
        (UnitGradeType.Elite, UnitAttackType.Melee),
    ];

    UISlides _slides;
    UIUnitDisplayBase _selectedUnitDisplay;
    UIPantheonUnitIdleAttackLoop _selectedUnitIdleAttackLoop;
    List<UIUnitDisplayBase> _threeUnitsDisplays = [];
    /// <summary>
    /// Runs parallel to the displays: the loop at an index drives the unit in the display at that
    /// index, so there must be at least as many loops.
    /// </summary>
    List<UIPantheonUnitIdleAttackLoop> _threeUnitsIdleAttackLoops = [];
    List<PantheonUnitStand> _stands = [];

    IPantheonUnitDefinitionsProvider _definitions;

    void Construct(IPantheonUnitDefinitionsProvider definitions) => _definitions = definitions;

    public override void OnPanelCreated()
    {
        // Connected once at creation, before Begin is called, so repeated shows don't add further
        // handlers.
        _slides.OnFinished += Close;
        _slides.OnSlideShown += OnSlideShown;
    }

    public override void OnShowStart() => _slides.Begin();

    // The displays of other slides let go of their units by themselves.
    void OnSlideShown(int slide)
    {
        if (_selectedUnitDisplay.IsActiveAndEnabled && _panelData?.UnitServiceItem is { } unit)
            Show(_definitions.GetPantheonUnitDefinition(unit.DefinitionId), _selectedUnitDisplay, _selectedUnitIdleAttackLoop);
        for (var i = 0; i < _threeUnitsDisplays.Count; i++)
        {
            if (!_threeUnitsDisplays[i].IsActiveAndEnabled) continue;
            // The index wraps around the three examples, so a fourth display would repeat the
            // first pair.
            var (grade, attack) = Examples[i % Examples.Length];
            Show(_definitions.GetPantheonUnitDefinition(grade, attack, isUnlockedByDefault: true), _threeUnitsDisplays[i],
                _threeUnitsIdleAttackLoops[i]);
        }
    }

    void Show(IPantheonUnitDefinition? definition, UIUnitDisplayBase display, UIPantheonUnitIdleAttackLoop loop)
    {
        // If no definition is found, the display and its loop are left as they are.
        if (definition == null) return;
        display.Zoom = _stands.For(definition.UnitGradeType).Zoom;
        // The load is not awaited: its failure goes to the log, and the loop below starts without
        // waiting for the unit.
        display.DisplayUnitAsync(definition).LogFailure("An exception occured while trying to setup selected unit: ");
        loop.StartLoop(definition.UnitGradeType == UnitGradeType.Boss, withoutIntroDelay: false);
    }
}
