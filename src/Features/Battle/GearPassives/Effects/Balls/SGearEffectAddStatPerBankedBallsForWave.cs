namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes a stat for this fight, once for every so many balls in the purse.</summary>
public sealed class SGearEffectAddStatPerBankedBallsForWave : PurseForFightEffect
{
    protected override void Execute()
    {
        if (!TryGetModifier(SA.CurrentBalls, out var balls) || FirstParameter is not { Value: > 0 } change) return;

        var stacks = BankedBalls / Math.Max((int)balls.Value, 1);
        if (Value(Keys.MaxStacksCount) is var cap and >= 1) stacks = Math.Min(stacks, (int)cap);
        if (stacks >= 1) SetBuff(change, change.Value * stacks);
    }
}
