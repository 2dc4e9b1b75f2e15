namespace Brimvale.Features.Battle.Flow;

/// <summary>The stars of a run: by a chance that grows with the wave, and is at its lowest after a drop.</summary>
public sealed class InfiniteWavesPurpleStarDropBehaviour : PurpleStarDropBehaviour
{
    public override int GetWavePurpleStarAmount(int waveIndex)
    {
        var cap = Config.GetInfiniteWavesMaxStars();
        var chance = StarsDropped >= cap ? 0
            : Wallet.DroppedLastWave ? Config.InfiniteWavesBaseDropChance
            : Config.GetInfiniteWavesDropChance(waveIndex + 1);
        ReportChance(chance);
        return World.Random.Value() < chance ? RollDropSize(cap) : 0;
    }
}
