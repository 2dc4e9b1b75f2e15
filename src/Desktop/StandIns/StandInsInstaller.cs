using Brimvale.Engine.Injection;

namespace Brimvale.Desktop.StandIns;

/// <summary>
/// Everything that is still to come: contracts that built features use, each with the least behind it that lets the game run honestly.
/// Whoever builds the feature removes its line and its class. The stand-ins that are seen need no binding: their templates
/// are in <c>content/templates/stand-ins</c>.
/// </summary>
public sealed class StandInsInstaller : Installer
{
    public override void InstallBindings()
    {
        // At the moment nothing.
    }
}
