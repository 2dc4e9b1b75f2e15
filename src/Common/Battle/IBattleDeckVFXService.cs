namespace Brimvale.Common.Battle;

/// <summary>Lets the player's small cards show that they have just acted. A source is the key that a card gives its modifiers.</summary>
public interface IBattleDeckVFXService
{
    /// <summary>Flashes every card that has a modifier on the stat.</summary>
    void Trigger(Stat stat);

    void Trigger(string source);
}
