/*
 * Checks the field on every update and compares it with what is shown, so an animation starts only
 * when the boss appears or is gone.
 */
using Brimvale.Common.Guild;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>Names the two who face each other, as long as the guild's boss is on the field.</summary>
public sealed class GuildBossRaidFightCards : Component
{
    SceneObject _cards;
    UnitsContainer _units;
    IGuildBossRaidBattleService _battle;
    bool _isShown;

    void Construct(UnitsContainer units, IGuildBossRaidBattleService battle) => (_units, _battle) = (units, battle);

    protected override void OnUpdate()
    {
        if (_isShown == IsBossThere()) return;
        _isShown = !_isShown;
        if (_isShown) _cards.JShowSlideUp();
        else _cards.JHideFadeOut();
    }

    bool IsBossThere()
    {
        // An empty field answers at once, without looking up the boss's definition.
        if (_units.EnemyUnits.Count == 0) return false;
        var boss = _battle.BalancingServiceItem.GetBossDefinition(0).GetDefinitionId();
        // A dead boss may still be in the list, so being listed isn't enough.
        return _units.EnemyUnits.Exists(enemy => enemy.Definition?.GetDefinitionId() == boss && !enemy.GetAttackable().isDead);
    }
}
