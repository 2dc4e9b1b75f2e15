/*
 * Starts the real program container over the game's content folder, with the test's JSON added as
 * one more file, so definitions load by the program's own path.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Tests;

/// <summary>The game's own data files together with one that a test writes.</summary>
sealed class DesignerData
{
    public const string File = "data/test-subject.json";

    public DesignerData(string? json = null)
    {
        var catalog = ContentCatalog.Of(ContentFolder.Locate());
        // World's initializer has already run by now.
        var container = ProgramContainer.Create(World, json == null ? catalog : catalog.With(File, json));
        container.Start();
        Library = container.Resolve<DefinitionLibrary>();
    }

    public World World { get; } = new();
    public DefinitionLibrary Library { get; }

    /// <summary>
    /// This id is File's name without folder and extension; change both together.
    /// </summary>
    public T Subject<T>() where T : class => Library.Get<T>("test-subject");

    public static T Load<T>(string fields) where T : class =>
        new DesignerData($$"""{ "type": "{{typeof(T).Name}}", {{fields}} }""").Subject<T>();
}
