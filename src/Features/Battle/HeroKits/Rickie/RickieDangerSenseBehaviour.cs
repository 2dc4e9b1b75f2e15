using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>Aims the barrage at the enemy with the highest attack.</summary>
public sealed class RickieDangerSenseBehaviour : UnitPassive
{
    AttackablesContainer _attackablesContainer;

    void Construct(AttackablesContainer attackables) => _attackablesContainer = attackables;

    /// <summary>None without the skill, and none among enemies who have no attack.</summary>
    public AttackableBehaviour? GetTarget()
    {
        if (_unit.GetStat(SA.RickieDangerSense) <= 0) return null;

        FlashCards(SA.RickieDangerSense);
        return _attackablesContainer.GetOpposingAttackablesByType(_unit.UnitType)
            .Where(enemy => enemy.GetStat(SA.Attack) > 0)
            .MaxBy(enemy => enemy.GetStat(SA.Attack));
    }
}
