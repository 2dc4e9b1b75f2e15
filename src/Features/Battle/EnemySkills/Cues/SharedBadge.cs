using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Adds up what several enemies' skills do to one unit, so that three imps leave one rust icon and not three.</summary>
sealed class SharedBadge : Component
{
    readonly Dictionary<SkillBadge, int> _levels = [];

    public string Icon { get; init; } = "";

    public bool IsShown { get; private set; } = true;

    public void SetLevel(SkillBadge source, int level)
    {
        _levels[source] = level;
        var total = _levels.Values.Sum();
        IsShown = total > 0;
        if (IsShown) GetComponent<HUDStatusEffectBehaviour>()!.ChangeValue(total, total > 1);
        else Object.Destroy();
    }
}
