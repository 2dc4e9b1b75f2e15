namespace Brimvale.Features.Guilds.Sequences;

/// <summary>What the raid shows when the player comes home. It belongs in the hub's scene of a game that has the raid.</summary>
public sealed class RaidSequencesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<OpenGuildRaidBossSequenceSignalHandler>();
        Container.BindAll<OpenGuildBossRaidOnboardingSequenceSignalHandler>();
    }
}
