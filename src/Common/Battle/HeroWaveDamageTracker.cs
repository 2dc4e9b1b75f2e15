namespace Brimvale.Common.Battle;

/// <summary>Adds up the damage that the hero takes during one wave.</summary>
public interface IHeroWaveDamageTracker
{
    BigFloat DamageTakenThisWave { get; }

    void StartWave();
    void AddDamageTaken(BigFloat amount);

    /// <summary>Rounded, and above 100 for a hero who healed and lost more.</summary>
    int GetDamageTakenPercent(BigFloat maxHp);
}

public sealed class HeroWaveDamageTracker : IHeroWaveDamageTracker
{
    public BigFloat DamageTakenThisWave { get; private set; }

    public void StartWave() => DamageTakenThisWave = BigFloat.Zero;
    public void AddDamageTaken(BigFloat amount) => DamageTakenThisWave += BigFloat.Max(amount, BigFloat.Zero);

    public int GetDamageTakenPercent(BigFloat maxHp) =>
        maxHp <= 0 ? 0 : (int)Math.Round(BigFloat.ClampToDouble(DamageTakenThisWave * 100 / maxHp));
}
