using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>What a hero's turn needs of a pet's skill: a cooldown counted in turns and something to perform.</summary>
public abstract class PetSkillBehaviour : Component
{
    protected UnitBehaviour Owner { get; private set; }

    protected PetBehaviour Pet { get; private set; }

    /// <summary>Kept in the pet's stats, so that it is saved with them.</summary>
    public int CurrentCooldown
    {
        get => (int)Pet.Stats.GetStat(CooldownStatId).Value;
        set => Pet.Stats.SetAttribute(CooldownStatId, Math.Max(value, 0));
    }

    string CooldownStatId => Object.Name + "_cooldownStat";

    public virtual void Initialize(UnitBehaviour unitOwnerBehaviour, PetBehaviour petBehaviour)
    {
        Owner = unitOwnerBehaviour;
        Pet = petBehaviour;
        GetComponent<PetMeleeMovement>()?.SetPet(petBehaviour);
    }

    public bool IsOnCooldown() => CurrentCooldown > 0;

    public int GetInitialCooldown() => (int)MathF.Round((float)Pet.GetStat(SA.PetSkillsStats.CommonStats.Cooldown));

    public void InitializeCooldown() => CurrentCooldown = GetInitialCooldown() - 1;

    public IEnumerator StartActionCoroutine(Action onComplete)
    {
        CurrentCooldown = GetInitialCooldown();
        yield return PerformSkill();
        onComplete();
    }

    protected abstract IEnumerator PerformSkill();
}
