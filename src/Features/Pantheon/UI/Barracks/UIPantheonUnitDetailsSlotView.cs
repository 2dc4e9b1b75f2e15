/*
 * Stages one troop for the details panel: picks the stand by grade, sets the locked or plain look,
 * and starts the display and its idle strikes. Show may be called again for each troop the player
 * browses to, and it replaces all that the previous call set.
 */
using System.Numerics;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>The small stage of a troop's details. A click makes the troop strike.</summary>
public sealed class UIPantheonUnitDetailsSlotView : Component
{
    static readonly Vector2 SwitchPunch = new(0.1f, 0.2f);

    List<PantheonUnitStand> _stages = [];
    Image _stageImage;
    UIUnitDisplayBase _unitDisplay;
    UIPantheonUnitIdleAttackLoop _idleAttackLoop;
    SceneObject _lock;

    public void Show(IPantheonUnitDefinition definition, bool isUnlocked)
    {
        var stage = _stages.For(definition.UnitGradeType);
        (_stageImage.Sprite, _unitDisplay.Zoom) = (stage.Sprite, stage.Zoom);
        _lock.SetActive(!isUnlocked);
        // The stage and the character share one look. Both values are assigned explicitly, so an
        // unlocked troop shown after a locked one gets its plain look back.
        _stageImage.Look = _unitDisplay.Character.Look = isUnlocked ? Look.Plain : Look.Locked;
        Transform.JPunch(SwitchPunch, duration: 0.2f);
        _unitDisplay.DisplayUnitAsync(definition).LogFailure("An exception occured while trying to initialize unit details slot: ");
        // StartLoop stops the previous troop's loop first, so browsing quickly does not stack
        // loops. A boss strikes once after the opening wait.
        _idleAttackLoop.StartLoop(playIntroAttack: definition.UnitGradeType == UnitGradeType.Boss, withoutIntroDelay: false);
    }

    void BUTTON_OnClick() => _unitDisplay.PlayAttackAnimation();
}
