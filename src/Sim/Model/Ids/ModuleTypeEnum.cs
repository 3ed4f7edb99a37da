/*
 * Sorts modules into six kinds; a zeroed field reads as Standard.
 */
namespace Cairnfall.Sim;

public enum ModuleTypeEnum { Standard = 0, Boss = 1, Start = 2, Rune = 3, Wave = 4, CaptureObjective = 5 }
