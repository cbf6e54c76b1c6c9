/*
 * Puts one expression at a time into a small program and compares the ids that LifeAnalyzer
 * reports with those of the row. By the rows, LIFE1 goes with null tests of a component other than
 * == and !=, and LIFE2 with null tests of an interface that a component implements. The program
 * must compile before the analyzer runs on it.
 */
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace AnalyzerTests;

public class LifeAnalyzerTests
{
    /// <summary>
    /// EXPRESSION gives way to the row's text, and Try returns object so that values of many types
    /// fit. Ship implements ITarget and nothing implements IPlain, which parts target == null from
    /// plain == null. Find ends in Living, so its result may be tested with ?. while that of
    /// all.Find may not.
    /// </summary>
    private const string frame = """
        using Orrery;
        using System;
        interface ITarget { int hp { get; } }
        interface IPlain { }
        class Ship : Component, ITarget, IDisposable
        {
            public int hp => 1;
            public Ship? wing;
            public void Dispose() { }
        }
        class Test
        {
            Ship? ship; ITarget? target; IPlain? plain; IDisposable? file; string? text; SceneObject place = new();
            System.Collections.Generic.List<Ship> all = [];
            Sprite? sprite;
            Ship? Find() => ship.Living();
            object? Try() => EXPRESSION;
        }
        """;

    /// <summary>
    /// The runtime's own list of assemblies, parted by colons, lets the frame bind to the types of
    /// the system and of Orrery.
    /// </summary>
    private static readonly IReadOnlyList<MetadataReference> references =
        [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(':').Select(path => MetadataReference.CreateFromFile(path))];

    [Theory]
    [InlineData("ship == null || !ship || ship != null")]
    [InlineData("ship?.hp", "LIFE1")]
    [InlineData("ship ?? new Ship()", "LIFE1")]
    [InlineData("ship ??= new Ship()", "LIFE1")]
    [InlineData("ship is null", "LIFE1")]
    [InlineData("ship is not null", "LIFE1")]
    [InlineData("ship is { } found ? found : null", "LIFE1")]
    [InlineData("ship is { hp: 1 }", "LIFE1")]
    [InlineData("Find()?.hp")]
    [InlineData("Find() is { wing: null }")]
    [InlineData("all.Find(one => one.hp > 0)?.hp", "LIFE1")]
    [InlineData("sprite is { } picture ? picture.name : null")]
    [InlineData("ship.Living()?.hp")]
    [InlineData("place.Get<Ship>() is { } found ? found : null")]
    [InlineData("place.Get<Ship>()?.wing.Living()?.hp")]
    [InlineData("target == null", "LIFE2")]
    [InlineData("null != target", "LIFE2")]
    [InlineData("target?.hp", "LIFE2")]
    [InlineData("place.Get<ITarget>() == null")]
    [InlineData("target.Living() ?? null")]
    [InlineData("(text ?? \"\", plain == null, file?.ToString(), text is null)")]
    public async Task OnlyTestsThatMissADestroyedObjectAreRefused(string expression, params string[] expected)
    {
        var tree = CSharpSyntaxTree.ParseText(frame.Replace("EXPRESSION", expression));
        var options = new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary,
            nullableContextOptions: NullableContextOptions.Enable);
        var compilation = CSharpCompilation.Create("Test", [tree], references, options);
        // A mistyped row would leave types unbound and could pass without findings, so compiler
        // errors fail it first.
        Assert.Empty(compilation.GetDiagnostics().Where(found => found.Severity == DiagnosticSeverity.Error));
        var found = await compilation.WithAnalyzers([new LifeAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(expected, found.Select(one => one.Id));
    }
}
