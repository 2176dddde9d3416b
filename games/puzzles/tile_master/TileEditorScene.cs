using Tavo.Kit;
using TavoKit.GameManagementSystem;

namespace TileMaster;

/// <summary>The level editor, which a button of development builds opens.</summary>
public sealed class TileEditorScene : Scene
{
    protected override Node Build()
    {
        var header = new LevelHeader("Level editor")
        {
            OnBack = () => GameManager.Instance?.LoadGameScene(0),
            BackButton = { LeavesGame = true },
        };
        var view = new EditorView();
        var editor = new LevelEditor { view = view };
        return new Node("TileEditor")
        {
            Children = [new Background(), header, view],
            Components = [editor, new EditorPlayable(editor)],
        };
    }
}

/// <summary>For a program that plays: a round in the editor is a level loaded, changed and saved.</summary>
sealed class EditorPlayable(LevelEditor editor) : Component, IPlayable
{
    public int Progress => editor.Edits;

    public int RoundsFinished => editor.LevelsSaved;

    public bool BackKeyLeaves => editor.view is { m_OptionPanel.Active: false, Preview.Active: false };

    public IEnumerable<Gesture> SensibleMoves() => Targets(editor.view).Select(Gesture.Tap);

    static IEnumerable<Node> Targets(EditorView view) => view switch
    {
        { m_OptionPanel.Active: true } => [view.CloseOptionsButton],
        { Preview.Active: true } => [view.ClosePreviewButton],
        _ => [view.EditButton, view.SaveButton, .. view.m_MiddlePanelTransform.Children],
    };
}
