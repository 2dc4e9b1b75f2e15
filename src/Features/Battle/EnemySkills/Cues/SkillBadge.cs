using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// An icon for the skill around it. At the owner's health bar it tells of the trick from the start and counts its levels, until the
/// skill is spent; in a target's status row it stays for as long as the skill weighs on that unit.
/// </summary>
[Element]
public sealed class SkillBadge : UnitFeedback
{
    string _icon;
    SkillCuePlace _on;

    protected override void Listen()
    {
        var skill = UnitSkillBehaviour.Around(this);
        if (_on == SkillCuePlace.Target)
        {
            skill.OnLevelChanged += ShowOnTarget;
            return;
        }

        var item = Unit.CanvasOffsetBehaviour?.CreateBadge();
        item?.Initialize(_icon, 0, EffectPolarity.Positive, isVisible: false);
        skill.OnSpent += () => item?.Object.Destroy();
        skill.OnLevelChanged += (unit, level) =>
        {
            if (unit == Attackable && item is { IsDestroyed: false }) item.ChangeValue(level, level > 0);
        };
    }

    void ShowOnTarget(AttackableBehaviour target, int level)
    {
        if (target.IsDestroyed) return;

        var badge = target.GetComponentsInChildren<SharedBadge>(includeInactive: true).Find(each => each.Icon == _icon && each.IsShown);
        if (badge == null && level > 0 && target.StatusEffects.CreateHUD() is { } item)
        {
            var polarity = target.UnitType == Unit.UnitType ? EffectPolarity.Positive : EffectPolarity.Negative;
            item.Initialize(_icon, level, polarity, isVisible: false);
            badge = item.Object.AddComponent(new SharedBadge { Icon = _icon });
        }

        badge?.SetLevel(this, level);
    }
}
