namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>A fixed switch of the build: no remote configuration can turn it on.</summary>
public class DeckBuildingConfig
{
    public virtual bool IsEnabled => false;

    /// <summary>For tests, and for a build that is to have the deck builder.</summary>
    public static DeckBuildingConfig SwitchedOn() => new Enabled();

    sealed class Enabled : DeckBuildingConfig
    {
        public override bool IsEnabled => true;
    }
}
