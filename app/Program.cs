/*
 * Starts the catalogue's read-ahead, then returns the host's exit code.
 */
using Tavo;
using TavoKit.GameManagementSystem;

Catalogue.ReadAhead();
return Host.Run("Tavo", Scenes.All, Scenes.Persistent);
