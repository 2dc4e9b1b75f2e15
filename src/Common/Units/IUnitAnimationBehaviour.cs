namespace Brimvale.Common.Units;

/// <summary>The basic movements of a unit. Clips are named as in content/animation.</summary>
public interface IUnitAnimationBehaviour
{
    string IdleAnimation { get; }
    string RunAnimation { get; }
    string AttackAnimation { get; }
    void Idle();
    void Run();
}
