namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes a stat for this fight if the purse holds more than so many balls for each opponent.</summary>
public sealed class SGearEffectAddStatComparingEnemiesToBallsForWave : PurseForFightEffect
{
    protected override void Execute()
    {
        if (Value(SA.CurrentBalls) is var each and > 0 && each * Opponents.Count < BankedBalls) SetBuff(Parameters[0], Parameters[0].Value);
    }
}
